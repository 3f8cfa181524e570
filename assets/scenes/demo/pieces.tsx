/** Every piece of which pages and windows are made, with something in it. */

import {
  BeforeFight,
  Bubble,
  CampFilter,
  ChestBar,
  CostLine,
  EdgeTabs,
  GiftRow,
  GoldButton,
  Heading,
  HowMany,
  JadeButton,
  Medal,
  Nothing,
  Podium,
  RankRow,
  Ribbon,
  Switch,
  TimeLeft,
  Tries,
  Ware,
} from '#pieces';

/**
 * The vBox stacks its children 26 apart, so they carry no y of their own. Pieces that overlap or
 * stand side by side are wrapped in a box with a set height, which tells the stack how much room
 * they take; a piece that grows needs a higher box, or it runs into the next heading. In such a
 * box the dark image comes first, to lie beneath the rest. The column is 702 wide with 24 on
 * either side, and Podium's x of -24 takes that margin back, so that it starts at the edge of the
 * view. Pieces with a var are open to be filled from code.
 */
export default (
  <view width={750} height={1110} top={0} bottom={0}>
    <panel var="boxAll" width={750} top={0} bottom={0} vScrollBarSkin="">
      <vBox x={24} space={26} width={702}>
        <Heading text="Tries" note="Heading" />
        <box width={702} height={78}>
          <image skin="ui/baseImg/dark.png" width={702} height={78} />
          <Tries var="boxTries" x={20} />
          <Tries var="boxTriesBack" x={300} />
        </box>

        <Heading text="Ribbon · Medal · Bubble · TimeLeft · CostLine" />
        <box width={702} height={190}>
          <image skin="ui/baseImg/dark.png" width={702} height={190} />
          <Medal sign="rules" text="规则" x={10} y={14} />
          <Medal sign="rank" text="排行" x={106} y={14} />
          <Bubble tail="right" x={228} y={20} width={200} text="做一件，亮一盏灯。" />
          <TimeLeft var="labTime" x={500} y={30} />
          <CostLine var="boxCost" isOnInk x={510} y={110} />
        </box>
        <box width={702} height={100}>
          <Ribbon text="凤鸣剑 +26" y={40} />
          <Medal sign="reset" text="重置" isOnPaper x={20} />
          <Medal sign="help" text="说明" isOnPaper x={590} />
        </box>
        <box width={702} height={90}>
          <GoldButton label="升级" width={220} />
          <JadeButton label="取消" x={240} width={220} />
          <GoldButton label="未达成" x={480} width={220} disabled />
        </box>

        <Heading text="EdgeTabs · Switch" />
        <EdgeTabs
          var="tabEdge"
          x={0}
          edge={54}
          tabs={['选中', '有新', '常态', '常态'].map((text) => ({ text }))}
        />
        <Switch var="tabSwitch" words={[{ text: '排行' }, { text: '奖励' }, { text: '规则' }]} />

        <Heading text="GiftRow · ChestBar" />
        <list var="listGift" width={702} height={596} spaceY={9}>
          <GiftRow />
        </list>
        <ChestBar var="boxChests" />

        <Heading text="Podium · RankRow" />
        <box width={702} height={330}>
          <image skin="ui/baseImg/dark.png" width={702} height={330} />
          <Podium var="boxPodium" x={-24} />
        </box>
        <list var="listRank" width={702} height={388} spaceY={12}>
          <RankRow />
        </list>
        <RankRow var="boxOwn" isOwn />

        <Heading text="Ware" />
        <list var="listWare" width={702} height={206} repeatY={1} spaceX={16}>
          <Ware />
        </list>

        <Heading text="HowMany" />
        <HowMany
          x={131}
          sliderVar="sliderNum"
          lessVar="btnLess"
          moreVar="btnMore"
          countVar="labCount"
          sumVar="labSum"
          coinVar="imgSum"
        />
        <Heading text="CampFilter" />
        <box width={702} height={180}>
          <CampFilter var="boxCamps" x={30} />
        </box>
        <Heading text="Nothing" />
        <Nothing visible text="宝箱里还空着，通关主线可得饰品" button={{ label: '前往主线' }} />
        <Heading text="BeforeFight · NineSeats" />
        <box width={690} height={720} x={6}>
          <BeforeFight title="第12关" />
        </box>
      </vBox>
    </panel>
  </view>
);
