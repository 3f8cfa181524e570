/** Officers write what all members read. */

import { NoticeField, SoleButton, Window } from '#pieces';

/**
 * Lays out a centred 690 by 460 window with a notice field above a single button that confirms it.
 */
export default (
  <view width={690} height={460} centerX={0} centerY={0}>
    <Window width={690} height={460} title="公会公告" cross />
    <NoticeField var="iNotice" x={24} y={88} width={642} height={220} />
    <SoleButton var="btnConfirm" label="换上" />
  </view>
);
