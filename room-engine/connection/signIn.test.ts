import { createSignIn } from './signIn'

test('reports another account and a failed attestation once each, and signs in all the same', async () => {
  const errors: string[] = []
  let changeUser = (_uid: string | null) => {}
  const ensureSignedIn = createSignIn(
    {
      currentUid: null,
      attest: () => Promise.reject(new Error('no proof')),
      onUserChanged: (listener) => {
        changeUser = listener
        return () => {}
      },
      signInAnonymously: async () => 'a',
    },
    (context) => errors.push(context),
  )
  expect(await Promise.all([ensureSignedIn(), ensureSignedIn()])).toEqual(['a', 'a'])
  for (const uid of ['a', null, 'b', 'b', null]) changeUser(uid)
  expect(errors).toEqual(['app_check', 'auth_user_changed'])
})
