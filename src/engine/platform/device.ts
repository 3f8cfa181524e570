/** What the program runs on. */

/** Mini-game hosts leave an object of their own in the page. */
const host = (globalThis as { wx?: { getSystemInfoSync?(): { system?: string } } }).wx;
const agent = `${globalThis.navigator?.userAgent} ${host?.getSystemInfoSync?.().system}`;
const hasTouch = (globalThis.navigator?.maxTouchPoints ?? 0) > 1;

// Newer tablets call themselves desktop computers; those have no touch screen.
const isIPad = /iPad/.test(agent) || (/Macintosh/.test(agent) && hasTouch);
const isIOS = isIPad || /iPhone|iPod|iOS/.test(agent);
const isAndroid = /Android/.test(agent);
const isMobile = isIOS || isAndroid || /Mobile/.test(agent);

export const device = {
  isIOS,
  isIPad,
  isAndroid,
  isMobile,
  isDesktop: !isMobile,
  isWechatGame: !!host?.getSystemInfoSync,
};
