/** A browser moves the page itself when the keyboard opens. */
export { Fragment as KeyboardRoot } from 'react'
