/**
 * The guilds that a player can join: what they ask for, a search by name, and the way to one of his
 * own.
 */

import {
  BrushText,
  Bubble,
  Field,
  GoldButton,
  JadeButton,
  MoreBelow,
  Nothing,
  Page,
  Row,
  Scene,
  Text,
  Tick,
} from '#pieces';

/**
 * Where the picture gives way to the search and the list. All that is below is measured from it:
 * the field at 398 + 18 = 416, the list at 398 + 104 = 502.
 */
const EDGE = 398;

/**
 * `labNoGuildTip1` takes the same top and bottom as `listGuild`, so the message fills the list's
 * place; change them as a pair. In a row the guild's name ends at 100 + 336 = 436, just before the
 * conditions at 440, and does not wrap, as the master's line follows below at 56. Rows cannot be
 * selected: `btnApply` is what one presses.
 */
export default (
  <Page
    scene={
      <Scene skin="ui/bgs/guildWelcome.jpg" edge={EDGE} shares title="公会">
        <Bubble tail="right" x={40} y={210} width={290} text="公会不大，茶壶够大。" />
      </Scene>
    }
    onBar={
      <GoldButton
        var="btnCreate"
        label="创建公会"
        x={75}
        y={18}
        width={420}
        height={80}
        labelSize={34}
      />
    }
  >
    <Field var="iSearch" x={24} y={EDGE + 18} width={350} prompt="公会名字" maxChars={10} />
    <JadeButton var="btnSearch" label="搜索" x={386} y={EDGE + 16} width={130} height={72} />
    <Tick var="cNotFullMem" label="未满员的" x={536} y={EDGE + 30} labelSize={26} />
    <list
      var="listGuild"
      x={24}
      top={EDGE + 104}
      bottom={136}
      width={702}
      spaceY={12}
      repeatX={1}
      vScrollBarSkin=""
      selectEnable={false}
    >
      <box width={702} height={102}>
        <Row width={702} height={102} />
        <image name="flag" x={14} y={6} />
        <BrushText name="sign" x={14} y={14} width={72} align="center" stroke={4} />
        <html name="name" x={100} y={14} width={336} height={36} wordWrap={false} />
        <Text name="master" x={100} y={56} fontSize={23} color="#7a5140" />
        <image skin="ui/signs/members.png" tint="#7a5140" x={328} y={54} width={30} height={30} />
        <Text name="num" x={364} y={54} fontSize={25} bold />
        <Text name="condi1" x={440} y={16} fontSize={23} />
        <Text name="condi2" x={440} y={52} fontSize={23} />
        <JadeButton name="btnApply" x={568} y={16} width={122} height={70} />
      </box>
    </list>
    <MoreBelow var="imgMore" bottom={120} />
    <Nothing
      var="labNoGuildTip1"
      text="没找到这家，换个名字试试"
      top={EDGE + 104}
      bottom={136}
      kind="friends"
    />
  </Page>
);
