/** Types of the magpies' bridge's tasks that don't count a deed, shared by client and server. */
export const BridgeTask = { pack: 0, ingots: 13 } as const;
