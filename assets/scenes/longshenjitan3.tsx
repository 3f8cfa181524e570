/** Who comes when one wishes, a tab for each pond. */

import { Chance, MoreBelow, RichText, Switch, Text, Window } from '#pieces';

/**
 * A window with three tabs and, below them, a scrolling panel that holds one group for whole
 * heroes and one for those of four stars with fragments. The panel takes its height from this
 * number: 900 - 200 gives 700, so it runs from 152 to 852 and leaves 48 below.
 */
const HEIGHT = 900;

interface GroupProps {
  /** Fields of the view: the group, its share and its list. */
  box: string;
  /**
   * This is the name under which the rich text is bound, not the text itself, so it must differ
   * from group to group.
   */
  share: string;
  list: string;
  name: string;
}

/**
 * The lists are told apart by the names handed in here, while the cells are the same Chance in
 * both.
 */
const Group = ({ box, share, list, name }: GroupProps) => (
  <box var={box} width={622} height={220} mouseThrough>
    <Text text={`【${name}】`} width={622} align="center" fontSize={26} bold />
    <RichText var={share} y={36} width={622} fontSize={22} align="center" />
    <list var={list} x={33} y={72} width={556} height={156} repeatX={4} spaceX={20} spaceY={10}>
      <Chance />
    </list>
  </box>
);

export default (
  <view width={690} height={HEIGHT} centerX={0} centerY={0}>
    <Window width={690} height={HEIGHT} title="许愿概率" cross>
      <box y={76} width={690} height={60} mouseThrough>
        <Switch
          var="tabType"
          width={500}
          words={[{ text: '朋克' }, { text: '传奇' }, { text: '街头 阴' }]}
        />
      </box>
      <panel var="pShow" x={34} y={152} width={622} height={HEIGHT - 200} vScrollBarSkin="">
        <vBox width={622} space={18}>
          <Group box="box5" share="oppo1" list="list5" name="5星伙伴" />
          <Group box="box4" share="oppo2" list="list4" name="4星伙伴与碎片" />
        </vBox>
      </panel>
      <MoreBelow var="imgArrow" bottom={20} />
    </Window>
  </view>
);
