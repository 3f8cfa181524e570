/**
 * A unique skill and the hero at hand: he puts it on, takes it off, or changes it for another one.
 */

import { Attribute, GoldButton, JadeButton, SkillHead, Text, TipPart, TipSheet } from '#pieces';

/**
 * Width of the sheet and of each part laid on it, which keeps the centred buttons on the sheet's
 * own middle.
 */
const WIDTH = 690;

/**
 * boxUse and boxChange lie over each other at 300 and 310: the first is for a skill to be put on,
 * the second for one that is worn, so one of them has to be hidden. The button for strengthening
 * stands below, outside both, and stays in either case. Three attributes fit a row, 3 * 202 + 2 *
 * 6 = 618 of 620.
 */
export default (
  <view width={WIDTH} height={560}>
    <TipSheet width={WIDTH} />
    <SkillHead />
    <TipPart var="boxQhAttr" title="全体伙伴获得" y={200} width={WIDTH} height={92}>
      <list
        var="listQiangHua"
        x={34}
        y={48}
        width={620}
        height={36}
        repeatX={3}
        spaceX={6}
        spaceY={4}
      >
        <Attribute runtime="render.runtime.abi.AbiC1" width={202} />
      </list>
    </TipPart>
    <box var="boxUse" y={300} width={WIDTH} height={94}>
      <Text var="labUse" x={34} y={8} height={78} valign="middle" fontSize={26} />
      <JadeButton var="btnUse" label="装配" x={480} y={8} width={180} height={78} />
    </box>
    <box var="boxChange" y={310} width={WIDTH} height={94}>
      <JadeButton var="btnUnUse" label="卸下" centerX={-135} y={8} width={250} height={78} />
      <JadeButton var="btnChange" label="更换" centerX={135} y={8} width={250} height={78} />
    </box>
    <box y={400} width={WIDTH} height={92}>
      <GoldButton var="btnQianHua" label="强化" centerX={0} width={400} height={82} />
    </box>
  </view>
);
