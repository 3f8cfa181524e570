/** Information about the publisher and the licences of the game, provided by the platform. */

import { gameArgs } from '#utils/gameArgs';

/** All fields are optional; screens show those that exist. */
export interface ChannelInfo {
  publishName?: string;
  operName?: string;
  /** Publication and approval numbers. */
  isbn?: string;
  authNo?: string;
  /** Copyright holder and registration number of the software. */
  softName?: string;
  softNo?: string;
  /** Licence number of the website. */
  icp?: string;
  /** Recommended age; may be JSON. */
  extend?: string | { age: number; ageUrl: string };
  privacyUrl?: string;
  serviceUrl?: string;
  /** Package code, if distributed by the publisher. */
  unionPacketCode?: string;
}

/** Defaults for editions without a publisher. */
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

/** Without both addresses there is no agreement to accept. */
function addresses(): ChannelInfo {
  const serviceUrl = gameArgs.get('serviceUrl');
  const privacyUrl = gameArgs.get('privacyUrl');
  return serviceUrl && privacyUrl ? { serviceUrl, privacyUrl } : {};
}
