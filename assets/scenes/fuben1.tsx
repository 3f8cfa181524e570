/** One kind of daily dungeon, with its difficulties. */

import {
  Dark,
  Foot,
  GoldButton,
  JadeButton,
  ListedBar,
  Low,
  Medal,
  Medals,
  MoreBelow,
  Page,
  PaleText,
  ROW_WIDTH,
  Scene,
  Shine,
  Text,
  Thing,
} from '#pieces';

/**
 * A row's height, also given to reqCP so that its words are centred from top to bottom.
 */
const HEIGHT = 135;
/**
 * Measured from the right edge, where 18 stay free, so it follows a change of ROW_WIDTH. Both
 * sweep and fight take it.
 */
const button = { x: ROW_WIDTH - 182, y: 44, width: 164, height: 76 };

/**
 * The ribbon's middle is 100 from the right edge, just like the button's: 182 - 82 and 160 - 60.
 * It reaches 2 into the button and is drawn after it. reqCP ends at 684 and also runs through the
 * right part of the row, so it should not be shown together with a button.
 */
const Difficulty = () => (
  <box runtime="render.runtime.training.RTDayIns" width={ROW_WIDTH} height={HEIGHT}>
    <Shine name="light" width={ROW_WIDTH} height={HEIGHT} />
    <image name="ground" skin="ui/baseImg/row.png" width={ROW_WIDTH} height={HEIGHT} />
    <image name="banner" skin="ui/dungeons/banner.png" />
    <PaleText text="难度" y={18} width={130} align="center" fontSize={24} bold />
    <PaleText name="number" y={44} width={130} align="center" fontSize={60} bold />
    <list name="listRwd" x={164} y={16} width={280} height={84} repeatY={1} spaceX={10}>
      <Thing />
    </list>
    <Text name="zhanLi" x={166} y={102} fontSize={22} color="#8f4404" bold />
    <Text
      name="reqCP"
      x={410}
      width={274}
      height={HEIGHT}
      align="right"
      valign="middle"
      fontSize={24}
    />
    <JadeButton name="sweep" label="扫荡" {...button} />
    <GoldButton name="fight" {...button} />
    <box name="commend" x={ROW_WIDTH - 160} y={2} width={120} height={44}>
      <image skin="ui/baseImg/ribbon.png" width={120} height={44} />
      <PaleText text="推荐" width={120} height={38} align="center" valign="middle" bold />
    </box>
  </box>
);

/**
 * The list begins 17 below the scene's edge. Its bottom of 252 keeps rows clear of the foot, and
 * the arrow at 238 sits just under its end, so the two numbers move together. The dark strip comes
 * before htmlTime, which would otherwise be hidden behind it.
 */
export default (
  <Page
    scene={
      <Scene
        var="imgAdptBg"
        titleVar="labName"
        edge={367}
        atRight={
          <Medals side="right">
            <Medal var="btnIntro" sign="rules" text="规则" />
          </Medals>
        }
      >
        <box x={30} y={236} width={270} height={48}>
          <Dark width={270} height={48} />
          <html
            var="htmlTime"
            y={8}
            width={270}
            align="center"
            fontSize={25}
            color="#ffffff"
            bold
          />
        </box>
      </Scene>
    }
    onBar={<ListedBar />}
  >
    <list
      var="listIns"
      x={24}
      top={384}
      bottom={252}
      width={ROW_WIDTH}
      repeatX={1}
      spaceY={14}
      vScrollBarSkin=""
    >
      <Difficulty />
    </list>
    <Low>
      <MoreBelow bottom={238} />
      <Foot
        jade={{ var: 'btnFree', label: '免费扫荡' }}
        gold={{ var: 'btnAuto', label: '一键扫荡' }}
      />
    </Low>
  </Page>
);
