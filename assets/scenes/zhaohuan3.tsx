/** The odds of the summons in the hall, a tab for each kind. */

import { MoreBelow, StarChances, Switch, Window } from '#pieces';

/**
 * The window and the panel inside it are both measured by this. The panel takes 200 less, 840, and
 * starts at 152, so it ends at 992 and leaves 48 free above the lower edge.
 */
const HEIGHT = 1040;

/**
 * The rows come from five stars down to one, stacked by the vBox, so a row can grow without
 * placing the others by hand.
 */
export default (
  <view width={690} height={HEIGHT} centerX={0} centerY={0}>
    <Window width={690} height={HEIGHT} title="召唤概率" cross>
      <box y={76} width={690} height={60} mouseThrough>
        <Switch
          var="tabSummonPro"
          width={500}
          words={[{ text: '友情召唤' }, { text: '高级召唤' }, { text: '积分召唤' }]}
        />
      </box>
      <panel var="pShow" x={34} y={152} width={622} height={HEIGHT - 200} vScrollBarSkin="">
        <vBox var="vBox" width={622} space={18}>
          {[5, 4, 3, 2, 1].map((star) => (
            <StarChances star={star} />
          ))}
        </vBox>
      </panel>
      <MoreBelow var="imgArrow" bottom={20} />
    </Window>
  </view>
);
