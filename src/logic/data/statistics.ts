/**
 * Reports the player's progress to the statistics service; features publish "SpeAnalyze" for this.
 */

import { device, http } from '#engine';
import type { LocalEvents } from '#enmu/cmn/LocalEvents';
import { SpiriteHttpValue } from '#enmu/SpiriteHttpValue';
import { BootStartorDefine } from '#enmu/startor';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { gameArgs } from '#utils/gameArgs';

/**
 * Where there is no navigator the agent is empty, so every pattern tested against it below fails.
 */
const agent = globalThis.navigator?.userAgent ?? '';

/**
 * Without a configured address nothing is sent. `||` also turns an empty server id or a level of 0
 * into '0', whereas `??` replaces only null and undefined. The request's outcome is ignored.
 */
export function sendStatistics(event: LocalEvents['SpeAnalyze'], fps = 0) {
  const address = gameArgs.get('statisticsURL');
  if (!address) return;
  const report = new SpiriteHttpValue();
  report.parm_platstr = BootStartorDefine.s_ClientVerStr;
  report.parm_svrname = LoginDefine.srvCfg?.id || '0';
  report.parm_onlyid = LoginDefine.uidOfOs;
  report.s_EventType = event.event;
  report.s_ParmRole = event.role ?? '';
  report.s_ParmLev = event.level || '0';
  report.s_ParmFps = fps;
  report.s_RuntimeOS = firstTrue(systems);
  report.s_RunTimeBrowser = firstTrue(browsers);
  report.s_Invitor = LoginDefine.s_IntitorName;
  report.s_SomeParm = event.param1 ?? '';
  http.get(report.getResult(address));
}

/**
 * Evaluated once on loading. Order matters: a device matching both `wp` and `android` is reported
 * as `wp`.
 */
const systems = {
  pc: device.isDesktop,
  ios: device.isIOS,
  wp: /Windows Phone/.test(agent),
  android: device.isAndroid,
};

/**
 * An agent with both MicroMessenger and MQQBrowser counts as `weixin`, which comes first.
 */
const browsers = {
  // Almost all other browsers also claim to be Safari.
  safari: /Safari/.test(agent) && !/Chrom|CriOS|Android|MicroMessenger|QQ/.test(agent),
  weixin: /MicroMessenger/.test(agent),
  qq: / QQ\//.test(agent),
  mqq: /MQQBrowser/.test(agent),
};

/**
 * Relies on string keys keeping their insertion order. Desktop Chrome matches no browser pattern,
 * for example, and yields 'unknown'.
 */
function firstTrue(answers: Record<string, boolean>): string {
  return Object.keys(answers).find((name) => answers[name]) ?? 'unknown';
}
