/** For checks of texts by the platform, which can take many seconds. */

import { type Handler, handler, type TextInput } from '#engine';

/**
 * Returns a callback for the check that does nothing if the player has changed the fields or closed
 * their panel meanwhile.
 */
export function ifUnchanged<Answer extends unknown[]>(
  panel: { readonly isOpen: boolean },
  fields: readonly TextInput[],
  done: (...answer: Answer) => unknown,
): Handler<Answer> {
  const texts = fields.map(({ text }) => text);
  return handler(panel, (...answer: Answer) => {
    const isUnchanged = panel.isOpen && fields.every(({ text }, at) => text === texts[at]);
    if (isUnchanged) done.apply(panel, answer);
  });
}
