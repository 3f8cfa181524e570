/**
 * A road that comes back: a ring of cells around what the player meets, and the lantern that walks
 * along.
 */

import { ring } from '#logic/entity/adventure';
import {
  Dot,
  GoldButton,
  JadeButton,
  Low,
  Page,
  PaleText,
  Row,
  ringOf,
  Scene,
  STONE,
  Text,
  Thing,
} from '#pieces';

/** What lies in the middle of the ring. */
const CARD = { x: 163, y: 352, width: 424, height: 502 };
/**
 * How many laps show side by side: 8 * 70 = 560, so the list runs from 162 to 722 and ends inside
 * the row behind it, which reaches 730.
 */
const LAPS = 8;
/**
 * The width of one lap. The parts of the cell are centred in it by hand, as the gift with 4 + 62 +
 * 4 and the light with 11 + 48 + 11, so another width needs new x values there as well.
 */
const LAP = 70;

/**
 * The field's name comes in as var, which is a reserved word, so it must be renamed before it can
 * be used. The ground is held by left and right instead of a width: it reaches 14 and 20 beyond
 * the box and so follows the length of the words and the number.
 */
const Counted = ({ var: field, text, x }: { var: string; text: string; x: number }) => (
  <hBox x={x} y={112} height={46} space={10} align="middle">
    <image skin="ui/baseImg/time.png" left={-14} right={-20} height={46} />
    <label text={text} fontSize={22} color="#d9cfe4" />
    <label var={field} fontSize={26} color="#fff3c8" bold />
  </hBox>
);

/**
 * One index ties the ring together: stone number at takes its place from ringOf, its picture from
 * ring[at] and its field from cell0 onwards. The pictures thus follow the order that the logic
 * uses, and both sequences must run the same way round. In the card, boxAnswers and boxRoll fill
 * the same place, so just one of them should be visible. The die comes after the card to be drawn
 * over it, at x 375, the middle of the card (163 + 212). boxMe lies above the stones and takes no
 * taps, so it doesn't block what is under it.
 */
export default (
  <Page
    strip={false}
    scene={
      <Scene
        skin="ui/bgs/adventure.jpg"
        top={0}
        edge={1218}
        sinks
        focus={0}
        title="神秘探险"
        hung={
          <>
            <Counted var="labDice" text="骰子" x={46} />
            <PaleText var="labHost" x={32} y={176} width={440} />
          </>
        }
      />
    }
    tools={[{ var: 'btnRules', text: '规则', sign: 'rules' }]}
  >
    <Low>
      {ringOf(6).map((place, at) => (
        <image var={`cell${at}`} skin={`ui/adventure/cell${ring[at]}.png`} {...STONE} {...place} />
      ))}
      <box var="boxCard" {...CARD}>
        <Row width={CARD.width} height={CARD.height} />
        <image var="imgEvent" skin="ui/adventure/gate.jpg" x={12} y={12} width={400} height={230} />
        <Thing var="thingGot" size={72} x={330} y={160} />
        <Text var="labEvent" y={252} width={CARD.width} align="center" fontSize={30} bold />
        <Text
          var="labWords"
          x={20}
          y={298}
          width={CARD.width - 40}
          height={72}
          align="center"
          valign="middle"
          fontSize={25}
          leading={6}
          wordWrap
          evenLines
          color="#5c3b38"
        />
        <box var="boxAnswers" y={388} width={CARD.width} height={90} mouseThrough>
          {[0, 1, 2].map((at) => (
            <GoldButton var={`btnAnswer${at}`} height={82} labelSize={28} />
          ))}
        </box>
        <box var="boxRoll" y={388} width={CARD.width} height={90} mouseThrough>
          <GoldButton var="btnRoll" label="掷骰子" height={82} labelSize={32}>
            <Dot var="dotRoll" right={-4} y={-6} />
          </GoldButton>
          <JadeButton var="btnTen" label="掷十次" height={82} labelSize={28} />
        </box>
      </box>
      <image
        var="imgDie"
        skin="ui/jixinggaozhao/1.png"
        x={375}
        y={590}
        width={165}
        height={174}
        anchorX={0.5}
        anchorY={0.5}
        visible={false}
      />
      <box var="boxMe" mouseEnabled={false} />
      <Row x={20} y={988} width={710} height={218} />
      <box var="boxLantern" x={26} y={994} width={136} height={168}>
        <image var="imgLantern" x={18} width={100} height={118} />
        <Text var="labOwner" y={124} width={136} align="center" fontSize={22} bold />
      </box>
      <list var="listLaps" x={162} y={996} width={LAPS * LAP} height={146} repeatY={1}>
        <box width={LAP} height={146}>
          <image name="light" x={11} width={48} height={48} />
          <Thing name="gift" size={62} x={4} y={50} />
          <image name="had" skin="ui/baseImg/had.png" x={36} y={82} width={34} height={34} />
          <Dot name="dot" x={48} y={42} />
          <Text name="lap" y={116} width={LAP} align="center" fontSize={22} color="#7a5140" />
        </box>
      </list>
      <Text
        var="labMemory"
        x={36}
        y={1154}
        width={678}
        align="center"
        height={40}
        valign="middle"
        fontSize={24}
        color="#8f4404"
      />
    </Low>
  </Page>
);
