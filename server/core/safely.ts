/** Does something that others must not suffer from when it fails. */
export function safely(action: () => void) {
  try {
    action();
  } catch (error) {
    console.error(error);
  }
}
