/** The hall of those who have won the war god's seasons. */

import { BrushText, GoldText, PaleText, Switch, Text, Window } from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Makes a tag out of the path of a runtime class, which is a plain string here, so moving or
 * renaming that class must be followed by hand.
 */
const daShenbangCell = tagFor('render.runtime.wargod.daShenbangCell', 'box');
/**
 * JSX takes a tag that begins with a small letter for a built-in element, so the cell needs a name
 * with a capital to be used as a component.
 */
const Champion = daShenbangCell;

/**
 * Two cards and the gap fill the list: 2 * 290 + 30 = 610. The cell, its ground and the words for
 * an empty place share this size.
 */
const CARD = { width: 290, height: 420 };

/**
 * The label labCon is no child of btnChoose but lies over its pill, at 84 + 8 = 92, so both must
 * be moved together. boxSeasons opens 2 below the button and overlaps the cards from x 516 on; it
 * comes after ListRank so that it is drawn above them. Five seasons fill its list exactly, 5 * 68
 * = 340. In a card, labNull lies under the portrait and the names, and nothing here hides it when
 * a champion is there.
 */
export default (
  <view width={690} height={660} centerX={0} centerY={0}>
    <Window width={690} title="名人堂" cross />
    <box x={28} y={88} width={470} height={56} mouseThrough>
      <Switch
        var="tabType"
        width={470}
        words={['新锐组', '中坚组', '老将组'].map((text) => ({ text }))}
      />
    </box>
    <scaleButton var="btnChoose" x={516} y={84} width={150} height={64}>
      <image skin="ui/baseImg/pill.png" y={8} width={150} height={48} />
      <image
        var="btnArrow"
        skin="ui/baseImg/arrow_down.png"
        x={116}
        y={22}
        width={24}
        height={20}
      />
    </scaleButton>
    <PaleText
      var="labCon"
      x={516}
      y={92}
      width={150}
      height={48}
      align="center"
      valign="middle"
      fontSize={26}
      bold
    />
    <list var="ListRank" x={40} y={176} width={610} height={420} repeatY={1} spaceX={30}>
      <Champion {...CARD}>
        <image name="ground" {...CARD} />
        <Text
          name="labNull"
          text="虚位以待"
          {...CARD}
          align="center"
          valign="middle"
          fontSize={32}
        />
        <image name="imgPort" x={15} y={34} width={260} height={260} />
        <image
          name="imgtxzz"
          skin="ui/signs/crown.png"
          tint="#ffe59e"
          x={115}
          y={8}
          width={60}
          height={60}
        />
        <GoldText name="labLev" x={15} y={248} width={254} align="right" fontSize={24} />
        <image name="imgTitle" centerX={0} y={282} />
        <BrushText name="labName" y={324} width={290} align="center" fontSize={32} />
        <GoldText name="labCP" y={368} width={290} align="center" fontSize={27} />
      </Champion>
    </list>
    <box var="boxSeasons" x={516} y={150} width={150} height={360}>
      <image skin="ui/baseImg/dark.png" width={150} height={360} />
      <list var="listSeason" x={8} y={10} width={134} height={340} repeatX={1} spaceY={0}>
        <box width={134} height={68} mouseEnabled>
          <PaleText
            name="name"
            width={134}
            height={68}
            align="center"
            valign="middle"
            fontSize={25}
          />
        </box>
      </list>
    </box>
  </view>
);
