/** Browser services outside the canvas: clipboard, alerts, links. */

import { reportError } from '../core/errors';
import type { Handler } from '../core/handler';
import { queueResult } from '../core/resultQueue';

export const browser = {
  /** Replaces `alert`, for hosts with dialogs of their own. */
  alertHandler: undefined as Handler<[text: string]> | undefined,

  /** Shows a non-blocking message on top of everything until it is tapped. */
  alert(text: string) {
    if (browser.alertHandler) browser.alertHandler.run(text);
    else if (globalThis.document) showNote(text);
    else console.warn(text);
  },

  /**
   * Copies text to the clipboard and calls `done`, or `failed`: browsers allow this only after a
   * tap, and players can forbid it.
   */
  async copy(text: string, done?: Handler, failed?: Handler) {
    const isCopied = await copyText(text).catch(() => false);
    const told = isCopied ? done : failed;
    if (told) queueResult(told, told.run);
  },

  /** Opens a page in a new tab. */
  open(address: string) {
    if (browser.isPage(address)) window.open(address, '_blank', 'noopener');
  },

  /** Whether an address is a web page. Others, which could run code or read files, are reported. */
  isPage(address: string): boolean {
    const isPage = /^https?:/.test(protocolOf(address));
    if (!isPage) reportError(new Error(`${address} is no page`), 'open');
    return isPage;
  },
};

/** Returns an empty string for malformed addresses. */
function protocolOf(address: string): string {
  try {
    return new URL(address, globalThis.location?.href).protocol;
  } catch {
    return '';
  }
}

async function copyText(text: string): Promise<boolean> {
  if (!navigator.clipboard) return copySelected(text);
  await navigator.clipboard.writeText(text);
  return true;
}

/** Fallback for pages served without HTTPS, where the clipboard API is missing. */
function copySelected(text: string): boolean {
  const field = document.createElement('textarea');
  field.value = text;
  document.body.append(field);
  field.select();
  const isCopied = document.execCommand('copy');
  field.remove();
  return isCopied;
}

const NOTE_STYLE = `position:fixed;inset:0 0 auto;z-index:1000;max-width:600px;max-height:60vh;overflow:auto;
  margin:12px auto;padding:16px 20px;border-radius:10px;box-shadow:0 4px 20px #0008;background:#2b2622;color:#f5e9d3;
  font:15px/1.5 sans-serif;white-space:pre-wrap;overflow-wrap:anywhere;cursor:pointer`;

/** Messages on the screen, so that an error repeated in each frame appears once. */
const shown = new Set<string>();

function showNote(text: string) {
  if (shown.has(text)) return;
  shown.add(text);
  const note = document.createElement('div');
  note.textContent = text;
  note.style.cssText = NOTE_STYLE;
  // Not `onclick`: on touch screens, the tap that opened the message would close it again.
  note.onpointerdown = () => {
    note.remove();
    shown.delete(text);
  };
  document.body.append(note);
}
