/** Runs an action and logs its error, so that a failure doesn't affect the caller. */
export function safely(action: () => void) {
  try {
    action();
  } catch (error) {
    console.error(error);
  }
}
