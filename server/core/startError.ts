/** A reason why the server can't start that whoever starts it can solve. The message says how, so no stack is printed. */
export class StartError extends Error {}
