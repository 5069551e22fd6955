/** Pictures that the tutorial and the rules share. */
export const playerPictures = {
  girl: require('@/assets/images/tutorial/tutorial3-char-girl.png'),
  guitar: require('@/assets/images/tutorial/tutorial3-char-guitar.png'),
  vinyl: require('@/assets/images/tutorial/tutorial3-char-vinyl.png'),
}

export const cursorPicture = require('@/assets/images/tutorial/tutorial1-cursor.png')
