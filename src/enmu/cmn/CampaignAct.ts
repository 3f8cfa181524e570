/** What "7.14" asks for in the campaign. */
export const CampaignAct = {
  /** What the heroes have gathered. */
  CLAIM: 0,
  /** What they gather in two hours, at once. */
  QUICK_FIGHT: 1,
  /** The fight for the next stage. */
  CHALLENGE: 2,
  /** The reward for having won so many stages. */
  TAKE_STEP: 4,
  TRIAL_BOSS: 6,
} as const;
