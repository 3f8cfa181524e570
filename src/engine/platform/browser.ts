/** Services of the browser around the canvas: clipboard, notes to the user, other addresses. */

import { reportError } from '../core/errors';
import type { Handler } from '../core/handler';

export const browser = {
  /** Gets the texts of `alert` in its place, for hosts with notes of their own. */
  alertHandler: undefined as Handler<[text: string]> | undefined,

  /** Shows a text above everything until it is tapped; nothing waits for that. */
  alert(text: string) {
    if (browser.alertHandler) browser.alertHandler.run(text);
    else if (globalThis.document) showNote(text);
    else console.warn(text);
  },

  /** Puts a text on the clipboard; browsers allow it only in answer to a tap. */
  copy(text: string) {
    if (navigator.clipboard)
      navigator.clipboard.writeText(text).catch((error) => reportError(error, 'copy'));
    else copySelected(text);
  },

  /** Opens another page beside this one. */
  open(address: string) {
    if (browser.isPage(address)) window.open(address, '_blank', 'noopener');
  },

  /** Whether an address leads to a page of the web; one that runs or reads something else is reported. */
  isPage(address: string): boolean {
    const isPage = /^https?:/.test(protocolOf(address));
    if (!isPage) reportError(new Error(`${address} is no page`), 'open');
    return isPage;
  },
};

/** Nothing for what is no address. */
function protocolOf(address: string): string {
  try {
    return new URL(address, globalThis.location?.href).protocol;
  } catch {
    return '';
  }
}

/** The way of pages that were not sent encrypted: they have no clipboard object. */
function copySelected(text: string) {
  const field = document.createElement('textarea');
  field.value = text;
  document.body.append(field);
  field.select();
  document.execCommand('copy');
  field.remove();
}

const NOTE_STYLE = `position:fixed;inset:0 0 auto;z-index:1000;max-width:600px;max-height:60vh;overflow:auto;
  margin:12px auto;padding:16px 20px;border-radius:10px;box-shadow:0 4px 20px #0008;background:#2b2622;color:#f5e9d3;
  font:15px/1.5 sans-serif;white-space:pre-wrap;overflow-wrap:anywhere;cursor:pointer`;

/** Texts that are still to be read; a fault that comes in every frame is shown once. */
const shown = new Set<string>();

function showNote(text: string) {
  if (shown.has(text)) return;
  shown.add(text);
  const note = document.createElement('div');
  note.textContent = text;
  note.style.cssText = NOTE_STYLE;
  // Not a click: on touch screens the tap that brought the note still ends in one, on the note.
  note.onpointerdown = () => {
    note.remove();
    shown.delete(text);
  };
  document.body.append(note);
}
