import { headingOf, readFrom } from '@/ui-kit/heading'

/** Whatever comes in place of the lost control may take the focus itself: a screen, a sheet. */
const TAKEN_OVER_WITHIN_MS = 50

let focused: HTMLElement | undefined

const isFocusLost = () => document.activeElement === document.body

document.addEventListener('focusin', ({ target }) => {
  focused = target instanceof HTMLElement ? target : undefined
})

/**
 * A browser drops the focus of a button that is switched off or taken away, and whoever plays by key
 * or by ear would start anew from the top of the page.
 */
new MutationObserver(() => {
  if (!focused || !isFocusLost()) return
  if (focused.matches(':disabled')) {
    // "aria-disabled" stays, and no press gets through.
    focused.removeAttribute('disabled')
    focused.focus({ preventScroll: true })
  } else if (!focused.isConnected) {
    focused = undefined
    setTimeout(() => {
      const heading = headingOf(document.body)
      if (heading && isFocusLost()) readFrom(heading)
    }, TAKEN_OVER_WITHIN_MS)
  }
}).observe(document, { subtree: true, childList: true, attributeFilter: ['disabled'] })
