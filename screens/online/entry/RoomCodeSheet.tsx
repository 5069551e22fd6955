import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { TextInput, View } from 'react-native'
import { fonts, withAlpha } from '@/core/palette'
import type { TextKey } from '@/core/textKey'
import { canOpenAppSettings, isCameraAvailable, openAppSettings } from '@/platform/qrCamera'
import { isValidRoomCode, normalizeRoomCodeInput, ROOM_CODE_LENGTH } from '@/services/roomCodes'
import { ALIGNED_TO_END } from '@/ui-kit/alignedToEnd'
import { FitText } from '@/ui-kit/FitText'
import { Text } from '@/ui-kit/Text'
import { createStyles } from '@/ui-kit/theme'
import { useAnnounced } from '@/ui-kit/useAnnounced'
import { ImageConfirmModal } from '../pieces/ImageConfirmModal'
import { FieldLabel } from '../pieces/labels'
import { QrScanner } from './QrScanner'
import { RoomCodeCells } from './RoomCodeCells'
import { RoomSheet } from './RoomSheet'
import { ScanButton } from './ScanButton'
import { type JoinError, useJoin } from './useJoin'
import { useScan } from './useScan'

const ERROR_TEXTS: Record<JoinError, TextKey> = {
  not_found: 'online.error_not_found',
  full: 'online.error_room_full',
  in_progress: 'online.error_in_progress',
  app_outdated: 'online.error_version_too_old',
  host_outdated: 'online.error_host_outdated',
  network: 'online.error_join_network',
}
const CAMERA_ACCESS_LAYOUT = {
  frameWidth: 266,
  frameHeight: 138,
  imageWidth: 266,
  imageHeight: 150,
  offsetX: 0,
  offsetY: -8,
}

interface RoomCodeSheetProps {
  name: string
  onChangeName: (name: string) => void
  /** From an invite: the sheet joins by itself. */
  initialCode?: string
  onClose: () => void
  onJoined: () => void
}

export function RoomCodeSheet({
  name,
  onChangeName,
  initialCode,
  onClose,
  onJoined,
}: RoomCodeSheetProps) {
  const { t } = useTranslation()
  const styles = useStyles()
  const nameField = useRef<TextInput>(null)
  const codeField = useRef<TextInput>(null)
  const focusName = () => nameField.current?.focus()
  const focusCode = () => codeField.current?.focus()
  const [isCodeFocused, setIsCodeFocused] = useState(false)

  const join = useJoin({
    name,
    initialCode,
    onNameMissing: focusName,
    onJoined,
    onFailed: () => scan.hide(),
  })
  const scan = useScan({ join, focusCode, focusName })
  const { target, loading, error, hasName } = join
  const isCodeComplete = isValidRoomCode(target.code)
  const [focusOnShow] = useState(hasName ? codeField : nameField)

  // biome-ignore lint/correctness/useExhaustiveDependencies: an invite joins once, when the sheet opens.
  useEffect(() => {
    if (target.code) void join.join(target, { auto: true })
  }, [])

  function changeName(text: string) {
    join.stopWaiting()
    onChangeName(text)
  }
  function changeCode(text: string) {
    const code = normalizeRoomCodeInput(text).slice(0, ROOM_CODE_LENGTH)
    join.changeTarget({ code, source: 'code' })
    if (isValidRoomCode(code) && !hasName) focusName()
  }
  function submit() {
    if (isCodeComplete) void join.join(target)
    else focusCode()
  }

  useAnnounced(error && t(ERROR_TEXTS[error]))
  return (
    <RoomSheet
      name={name}
      onChangeName={changeName}
      nameRef={nameField}
      onSubmitName={submit}
      focusOnShow={focusOnShow}
      action={{
        title: t('online.join_room'),
        loading,
        disabled: !hasName || !isCodeComplete,
        onPress: submit,
      }}
      opensByItself={initialCode !== undefined}
      onClose={onClose}
      overlay={
        <>
          {scan.isOpen && <QrScanner onScanned={scan.accept} onClose={scan.close} />}
          <ImageConfirmModal
            visible={scan.isAccessDialogOpen}
            image={require('@/assets/images/online/camera-access.png')}
            imageLayout={CAMERA_ACCESS_LAYOUT}
            title={t('online.camera_access_title')}
            message={t('online.camera_access_message')}
            messageMaxWidth={246}
            primaryLabel={t(canOpenAppSettings ? 'online.open_settings' : 'common.got_it')}
            onPrimary={() => {
              scan.closeAccessDialog()
              openAppSettings()
            }}
            onDismiss={scan.closeAccessDialog}
          />
        </>
      }
    >
      <View style={styles.frame}>
        {isCameraAvailable() && (
          <>
            <ScanButton disabled={loading} onPress={scan.start} />
            <View style={styles.divider}>
              <View style={styles.line} />
              <Text style={styles.or}>{t('online.or')}</Text>
              <View style={styles.line} />
            </View>
          </>
        )}
        <View style={styles.codeLabels}>
          <FieldLabel>{t('online.room_code')}</FieldLabel>
          {error && (
            <FitText lines={2} style={styles.error}>
              {t(ERROR_TEXTS[error])}
            </FitText>
          )}
        </View>
        <RoomCodeCells
          code={target.code}
          focused={isCodeFocused}
          error={error !== undefined}
          onPress={focusCode}
        />
        <TextInput
          ref={codeField}
          value={target.code}
          onChangeText={changeCode}
          onSubmitEditing={submit}
          onFocus={() => setIsCodeFocused(true)}
          onBlur={() => setIsCodeFocused(false)}
          aria-label={t('online.room_code')}
          autoCapitalize="characters"
          autoComplete="off"
          autoCorrect={false}
          spellCheck={false}
          caretHidden={true}
          returnKeyType="done"
          blurOnSubmit={false}
          style={styles.codeField}
        />
      </View>
    </RoomSheet>
  )
}

const useStyles = createStyles(({ colors, isPhone }) => ({
  frame: {
    gap: 12,
    marginTop: 4,
    padding: 16,
    borderWidth: 1,
    borderRadius: 30,
    borderColor: withAlpha(colors.white, 0.14),
    backgroundColor: withAlpha(colors.white, 0.04),
  },
  divider: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  line: { flex: 1, height: 1, backgroundColor: withAlpha(colors.white, 0.16) },
  or: {
    color: withAlpha(colors.white, 0.7),
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 14 : 16,
  },
  // A long refusal takes the next line to itself.
  codeLabels: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 14,
    rowGap: 4,
    marginVertical: 4,
  },
  error: {
    marginStart: 'auto',
    ...ALIGNED_TO_END,
    color: colors.red300,
    fontFamily: fonts.semiBold,
    fontSize: isPhone ? 13 : 15,
    lineHeight: isPhone ? 17 : 20,
  },
  // Browsers zoom in on a field whose letters are smaller than 16.
  codeField: {
    position: 'absolute',
    bottom: 20,
    width: 1,
    height: 1,
    padding: 0,
    opacity: 0,
    fontSize: 16,
  },
}))
