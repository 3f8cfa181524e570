/** Device and operating system. */

/** Mini-game hosts define a global object. */
const host = (globalThis as { wx?: { getSystemInfoSync?(): { system?: string } } }).wx;
const agent = `${globalThis.navigator?.userAgent} ${host?.getSystemInfoSync?.().system}`;
const hasTouch = (globalThis.navigator?.maxTouchPoints ?? 0) > 1;

// Newer iPads identify as desktop computers, but those have no touch screen.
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
  isFirefox: /Firefox/.test(agent),
  isWechatGame: !!host?.getSystemInfoSync,
};
