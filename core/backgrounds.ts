interface Background {
  /** Name of the painter that the screen container draws. */
  readonly gradientComponent: string
  /** Opacity of the chequered pattern over the gradient; 0 draws none. */
  readonly patternOpacity: number
}

export const backgroundDefinitions = {
  main: { gradientComponent: 'MainGradient', patternOpacity: 0.25 },
  dark: { gradientComponent: 'DarkGradient', patternOpacity: 0.04 },
  blue: { gradientComponent: 'BlueGradient', patternOpacity: 0.25 },
  green: { gradientComponent: 'GreenGradient', patternOpacity: 0.25 },
  red: { gradientComponent: 'RedGradient', patternOpacity: 0.25 },
  purple: { gradientComponent: 'PurpleGradient', patternOpacity: 0.16 },
  resultsGreen: { gradientComponent: 'ResultsGreenGradient', patternOpacity: 0.16 },
  resultsRed: { gradientComponent: 'ResultsRedGradient', patternOpacity: 0.16 },
  mysteryTwist: { gradientComponent: 'MysteryTwistGradient', patternOpacity: 0.16 },
  onboardingBlue: { gradientComponent: 'OnboardingBlueGradient', patternOpacity: 0.25 },
  neutralDark: { gradientComponent: 'NeutralDarkGradient', patternOpacity: 0.09 },
  deepViolet: { gradientComponent: 'DeepVioletGradient', patternOpacity: 0.04 },
} as const satisfies Record<string, Background>

export type BackgroundKey = keyof typeof backgroundDefinitions
export type BackgroundDefinition = (typeof backgroundDefinitions)[BackgroundKey]
