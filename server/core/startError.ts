/** An error at start that the user can fix. The message says how, so no stack is printed. */
export class StartError extends Error {}
