/** The rewards of the gem dungeon: that of the day, and one for all stars of a chapter. */

import { GiftRow, GoldButton, MoreBelow, NamedItem, Switch, Text, Window } from '#pieces';

/**
 * `boxDaily` (y 160 to 720) and `boxChapter` (y 152 to 732) lie over the same place and neither
 * starts hidden here, so whoever shows one has to hide the other. The words of the switch stand in
 * the same order, daily before chapter, and each carries the field name of its own dot.
 */
export default (
  <view width={690} height={760} centerX={0} centerY={0}>
    <Window width={690} title="副本奖励" cross />
    <box y={76} width={690} height={60}>
      <Switch
        var="tabRwd"
        width={440}
        words={[
          { text: '每日奖励', dot: 'imgTipDaily' },
          { text: '章节奖励', dot: 'imgTipChapter' },
        ]}
      />
    </box>
    <box var="boxDaily" y={160} width={690} height={560}>
      <Text var="labCount" width={690} align="center" fontSize={28} bold />
      <list var="listRwd" centerX={0} y={90} height={152} repeatY={1} spaceX={24}>
        <NamedItem />
      </list>
      <GoldButton var="btnGet" label="领取" centerX={0} y={300} width={340} height={86} />
    </box>
    <box var="boxChapter" y={152} width={690} height={580}>
      <list
        var="listChapter"
        x={24}
        width={642}
        height={560}
        repeatX={1}
        spaceY={14}
        vScrollBarSkin=""
      >
        <GiftRow width={642} things={3} />
      </list>
      <MoreBelow bottom={0} />
    </box>
  </view>
);
