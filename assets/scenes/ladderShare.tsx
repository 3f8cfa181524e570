/** Where a ladder fight is shared. */

import { Medal, Window } from '#pieces';

/**
 * Offers two places to share in, world and guild, as a centred row of medals under the title.
 */
export default (
  <view width={480} height={250} centerX={0} centerY={0}>
    <Window width={480} title="分享到" cross />
    <hBox centerX={0} y={104} space={70}>
      <Medal var="btnWorld" sign="world" text="世界" isOnPaper />
      <Medal var="btnGuild" sign="guild" text="公会" isOnPaper />
    </hBox>
  </view>
);
