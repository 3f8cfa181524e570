/** Tasks of the magpies' bridge that don't count a deed, by their type; shared by client and server. */
export const BridgeTask = { pack: 0, ingots: 13 } as const;
