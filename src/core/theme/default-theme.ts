/** The colour roles that a workspace may fill with its own colours. */
export interface AppTheme {
  PrimaryColor: string
  PrimaryColorAlternate: string
  SecondaryColor: string
  LighterColor: string
  LighterColor2: string
  LighterColor3: string
  AttentionColor: string
}

export const DefaultAppTheme: AppTheme = {
  PrimaryColor: '#1360cc',
  PrimaryColorAlternate: '#1360cc',
  SecondaryColor: '#f16a6d',
  LighterColor: '#B2DDF3',
  LighterColor2: '#eef6fa',
  LighterColor3: '#d8eefa',
  AttentionColor: '#fef3b2',
}
