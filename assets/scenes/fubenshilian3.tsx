/** Friends' heroes for the endless trial: one can be hired, one of one's own can be lent. */

import {
  GoldButton,
  HeroCell,
  MoreBelow,
  Nothing,
  PaleText,
  Row,
  Switch,
  Text,
  Window,
} from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * A box tag with its runtime built in, so that both kinds of line get the same one.
 */
const Support = tagFor('render.runtime.wujing.RTWJSupport', 'box');

/**
 * Both boxes lie here, one over the other, ending at 880 of 910. 720 holds five lines of 132 with
 * their gaps and leaves 12.
 */
const inside = { x: 24, y: 160, width: 642, height: 720 };

/**
 * A friend's hero also names his owner, which pushes the power from 66 down to 88. Without
 * isFriend the line has no labOthersName and no labOverCP at all, so code that fills it must not
 * count on them.
 */
const Line = ({ isFriend }: { isFriend?: boolean }) => (
  <Support width={642} height={132}>
    <Row width={642} height={132} />
    <HeroCell name="boxCard" size={108} x={16} y={12} />
    <Text name="labName" x={142} y={14} fontSize={28} bold />
    <Text name="labJob" x={240} y={18} fontSize={23} color="#7a5140" />
    {!!isFriend && <Text name="labOthersName" x={142} y={52} fontSize={24} color="#7a5140" />}
    <Text name="labCP" x={142} y={isFriend ? 88 : 66} fontSize={25} bold />
    {!!isFriend && <PaleText name="labOverCP" visible={false} />}
    <GoldButton name="btnChoose" x={466} y={31} width={160} height={70} />
  </Support>
);

/**
 * boxMySupport starts hidden, which fits the first word of the switch; whoever changes the tab has
 * to swap the two boxes.
 */
export default (
  <view width={690} height={910} centerX={0} centerY={0}>
    <Window width={690} height={910} title="助战" cross>
      <box y={84} width={690} height={56} mouseThrough>
        <Switch
          var="tabSupport"
          words={[{ text: '请来帮手' }, { text: '派出伙伴', dot: 'imgTipSupport' }]}
        />
      </box>
      <box var="boxSupportMe" {...inside}>
        <list var="listSupportMe" width={642} height={720} repeatX={1} spaceY={12}>
          <Line isFriend />
        </list>
        <Nothing of="listSupportMe" text="好友还没派人来，去打个招呼" y={180} />
        <MoreBelow var="imgArrow1" bottom={-16} />
      </box>
      <box var="boxMySupport" {...inside} visible={false}>
        <list var="listMySupport" width={642} height={720} repeatX={1} spaceY={12}>
          <Line />
        </list>
        <MoreBelow var="imgArrow2" bottom={-16} />
      </box>
    </Window>
  </view>
);
