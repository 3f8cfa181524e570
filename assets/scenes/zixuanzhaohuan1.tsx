/** The ten heroes of a lantern, before the player takes them along. */

import {
  Backdrop,
  BrushText,
  fullScreen,
  GoldButton,
  HeroCard,
  JadeButton,
  PaleText,
} from '#pieces';

/**
 * The list fits ten cards exactly: five across take 5 × 130 + 4 × 13 = 702, and two rows take 2 ×
 * 180 + 30 = 390. Another card, or a larger gap, would no longer fit. Each HeroCard is drawn at
 * 0.8 of its size to go into its cell. boxEff comes before the title and the cards, so whatever is
 * put into it appears behind them.
 */
export default (
  <view {...fullScreen}>
    <Backdrop skin="ui/bgs/summonTable.jpg" mouseEnabled />
    <box width={750} height={1334} centerX={0} centerY={0} mouseThrough>
      <box var="boxEff" x={375} y={250} />
      <BrushText
        text="灯中十人"
        y={170}
        width={750}
        align="center"
        fontSize={84}
        color="#ffe59e"
        stroke={12}
        strokeColor="#5a1220"
      />
      <list
        var="listCard"
        x={24}
        y={400}
        width={702}
        height={390}
        repeatX={5}
        spaceX={13}
        spaceY={30}
      >
        <box runtime="render.runtime.summon.SummonRetBox" width={130} height={180}>
          <HeroCard name="card" scaleX={0.8} scaleY={0.8} />
        </box>
      </list>
      <PaleText var="htmlDesc" y={900} width={750} align="center" fontSize={27} />
      <JadeButton var="btnClose" label="返回" x={75} y={1014} width={250} height={86} />
      <GoldButton
        var="btnGet"
        label="领取"
        labelSize={32}
        x={365}
        y={1008}
        width={320}
        height={96}
      />
    </box>
  </view>
);
