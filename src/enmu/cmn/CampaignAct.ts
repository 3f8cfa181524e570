/** Request types of "7.14". */
export const CampaignAct = {
  /** Claims the yield of the idle hunt. */
  CLAIM: 0,
  /** Grants the yield of two hours immediately. */
  QUICK_FIGHT: 1,
  /** Starts the fight for the next stage. */
  CHALLENGE: 2,
  /** Claims a reward for the number of stages won. */
  TAKE_STEP: 4,
  TRIAL_BOSS: 6,
} as const;
