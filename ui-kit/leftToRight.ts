/**
 * For what runs from the left in every language. Never part of a style sheet: while developing, the
 * browser version throws `direction` out of those.
 */
export const LEFT_TO_RIGHT = { direction: 'ltr' } as const
