/** Maps editions to their platform classes. */

import { type ClassName, classOf } from '#classes';
import { create } from '#engine';
import { BootStartorDefine as Edition } from '#enmu/startor';
import type { PlatformInterface } from './PlatformInterface';

/**
 * Several editions share one class. The Record type promises a value for every string, but an
 * edition that isn't listed yields undefined, so a lookup has to be checked.
 */
const channels: Record<string, ClassName> = {
  [Edition.BoostOption_Google]: 'PlatformInterTest',
  [Edition.BoostOption_Design]: 'PlatformInter',
  [Edition.BoostOption_Debug]: 'PlatformInter',
  [Edition.BoostOption_WxTest]: 'PlatformWxImpl',
  [Edition.BoostOption_MELDABS]: 'PlatformTavroAZ',
  [Edition.BoostOption_TAVROAZ]: 'PlatformTavroAZ',
  [Edition.BoostOption_TAVROHD]: 'PlatformTavroAZ',
  [Edition.BoostOption_TAVROWX]: 'PlatformTavroWX',
  [Edition.BoostOption_TAVROWXSH]: 'PlatformTavroWX',
  [Edition.BoostOption_TAVROKS]: 'PlatformTavroKS',
  [Edition.BoostOption_TAVROKSSH]: 'PlatformTavroKS',
  [Edition.BoostOption_TAVROWS]: 'PlatformTavroWXSwap',
  [Edition.BoostOption_TAVROH5]: 'PlatformTavroH5',
  [Edition.BoostOption_TAVROLH]: 'PlatformTavroH5',
  [Edition.BoostOption_TAVROCW]: 'PlatformTavroH5',
};

/**
 * Goes from edition to class name to class to object: Edition.BoostOption_TAVROCW, for example,
 * gives 'PlatformTavroH5', which classOf resolves.
 */
export function channelOf(edition: string): PlatformInterface {
  const name = channels[edition];
  // Stops before classOf runs, so the message names the unknown edition.
  if (!name) throw new Error(`没有"${edition}"这个客户端版本`);
  return create(classOf(name));
}
