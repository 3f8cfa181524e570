/** What a channel tells of the game: who publishes it, under which numbers, and where its rules stand. */

import { gameArgs } from '#utils/gameArgs';

/** All of it may be missing: screens show what is there. */
export interface ChannelInfo {
  publishName?: string;
  operName?: string;
  /** The numbers of the publication and of its permission. */
  isbn?: string;
  authNo?: string;
  /** Who has the rights to the software, and its number. */
  softName?: string;
  softNo?: string;
  /** The number of the web site. */
  icp?: string;
  /** For which ages the game is made; also as JSON. */
  extend?: string | { age: number; ageUrl: string };
  privacyUrl?: string;
  serviceUrl?: string;
  /** The package's code, for one that came through the publisher. */
  unionPacketCode?: string;
}

/** For editions without a publisher. */
export const ownInfo = (): ChannelInfo => ({
  publishName: '仙城测试出版社',
  operName: '仙城工作室',
  isbn: '测试版本，未出版',
  authNo: '测试版本，未审批',
  softName: '仙城工作室',
  softNo: '测试版本，未登记',
  extend: { age: 12, ageUrl: '' },
  ...addresses(),
});

/** Without them there is nothing to agree to. */
function addresses(): ChannelInfo {
  const serviceUrl = gameArgs.get('serviceUrl');
  const privacyUrl = gameArgs.get('privacyUrl');
  return serviceUrl && privacyUrl ? { serviceUrl, privacyUrl } : {};
}
