const { classList } = document.documentElement

/** Any other key may come from the keyboard on a touch screen. */
const movesFocus = ({ key }: KeyboardEvent) => key === 'Tab' || key.startsWith('Arrow')

// index.html draws a ring around the focus while the page has this class.
window.addEventListener('keydown', (event) => movesFocus(event) && classList.add('by-key'), true)
window.addEventListener('pointerdown', () => classList.remove('by-key'), true)
