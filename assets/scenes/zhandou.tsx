/** A fight: two sides of nine places each, and above them whose turn it is. */

import { BrushText, GoldText, Night, PaleText } from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Builds the whole battle screen: the ground, both lords and the eighteen places in layers that
 * lie over each other, then the skills, heads and counters, and last the curtain shown while
 * loading. Nearly everything exists twice, made by one component that takes isFoe and mirrors
 * positions and names for the right side. Places start hidden, and the battle code finds them by
 * name and shows those it needs. These tags bind a box to a runtime class by its path.
 */
const RTFightStage = tagFor('render.battle.runtime.RTFightStage', 'box');
const RTRelicS = tagFor('render.battle.runtime.RTRelicS', 'box');
/**
 * Used four times over each fighter. Both shield bars have the same place and size as the health
 * bar and come after it, so they are drawn on top of it.
 */
const RTProBarTween = tagFor('render.battle.runtime.RTProBarTween', 'box');
const RTCardSpeedShow = tagFor('render.battle.runtime.RTCardSpeedShow', 'box');

/**
 * Where the front, middle and back rows stand on the left side, and how much higher they are than
 * the middle.
 */
const ranks = [
  { x: 278, y: 30 },
  { x: 172, y: 0 },
  { x: 66, y: -30 },
];
/** The lanes, the middle one first; who is nearer is larger. */
const lanes = [
  { y: 732, scale: 0.98, depth: 1 },
  { y: 422, scale: 0.88, depth: 0 },
  { y: 1010, scale: 1.08, depth: 2 },
];

/**
 * Four of these fill a lord's skill list: 4 * 43 = 172.
 */
const BattleRSBox = tagFor('render.battle.runtime.BattleRSBox', 'box');
/**
 * Makes x and y mean the middle of a picture, whatever its size, and lets it scale about that
 * middle.
 */
const centred = { anchorX: 0.5, anchorY: 0.5 };

/**
 * Width of the bars over a fighter. They start at minus half of it, from -48 to 48, because a
 * place's origin is the fighter's middle.
 */
const WIDTH = 96;

/**
 * The index counts through three lanes, then goes one row back. Index 4 is row 1, lane 1: x 172, y
 * 422, and for a foe x 750 - 172 = 578. Depth takes lane before row: index 4 gets 0 * 3 + 2 - 1 =
 * 1 and index 0 gets 5, so a nearer lane covers a farther one, and in a lane the front row covers
 * those behind. A foe is mirrored whole, and his bars are mirrored back so that numbers read
 * properly. An index above 8 has no rank and throws.
 */
const Place = ({ index, isFoe }: { index: number; isFoe: boolean }) => {
  const row = Math.floor(index / 3);
  const rank = ranks[row]!;
  const lane = lanes[index % 3]!;
  return (
    <RTFightStage
      name={`${isFoe ? 'foe' : 'own'}${index}`}
      x={isFoe ? 750 - rank.x : rank.x}
      y={lane.y + rank.y}
      scaleX={isFoe ? -1 : 1}
      zOrder={lane.depth * 3 + 2 - row}
      visible={false}
      mouseEnabled={false}
    >
      <box name="boxRoot">
        <image name="shadow" skin="ui/baseImg/img_yinying.png" anchorX={0.5} anchorY={0.5} />
        <box name="boxModel" scaleX={lane.scale} scaleY={lane.scale} />
        <box name="boxHud" y={12} scaleX={isFoe ? -1 : 1}>
          <RTProBarTween
            name="progHP"
            skin="ui/baseImg/progress_xuetiao4.png"
            x={-WIDTH / 2}
            width={WIDTH}
            height={12}
          />
          <RTProBarTween
            name="progShield"
            skin="ui/zhandou/shield.png"
            x={-WIDTH / 2}
            width={WIDTH}
            height={12}
            bare
          />
          <RTProBarTween
            name="progEShield"
            skin="ui/zhandou/shield.png"
            x={-WIDTH / 2}
            width={WIDTH}
            height={12}
            bare
          />
          <RTProBarTween
            name="progEnergy"
            skin="ui/zhandou/energy.png"
            x={-WIDTH / 2}
            y={12}
            width={WIDTH}
            height={5}
          />
          <image name="imgCamp" x={-WIDTH / 2} y={19} width={24} height={24} />
          <PaleText name="labLev" x={-WIDTH / 2 + 28} y={17} />
          <list name="listBuffs" y={46} width={84} height={24} spaceX={3} repeatY={1}>
            <box runtime="render.battle.runtime.RTFightBufIcon" width={24} height={24}>
              <image name="icon" width={24} height={24} />
              <PaleText name="num" x={12} y={2} />
            </box>
          </list>
        </box>
      </box>
    </RTFightStage>
  );
};

/**
 * Three ranks by three lanes. The numbers become the names own0 to own8 and foe0 to foe8.
 */
const places = [0, 1, 2, 3, 4, 5, 6, 7, 8];

/** Name and head of a side. */
const Side = ({ isFoe }: { isFoe: boolean }) => (
  <box {...atEdge(isFoe)} width={300} height={88}>
    <image skin={isFoe ? 'ui/zhandou/foe.png' : 'ui/zhandou/own.png'} width={300} height={88} />
    <image
      var={isFoe ? 'imghead1' : 'imghead'}
      x={isFoe ? 222 : 10}
      y={10}
      width={68}
      height={68}
    />
    <image skin="ui/baseImg/border.png" x={isFoe ? 217 : 5} y={5} width={78} height={78} />
    <PaleText
      var={isFoe ? 'labTargetName' : 'labMyName'}
      x={isFoe ? 8 : 88}
      y={12}
      width={204}
      fontSize={24}
      align={isFoe ? 'right' : 'left'}
    />
    <box
      var={isFoe ? 'imgFoeAlters' : 'imgMyAlters'}
      x={isFoe ? 8 : 88}
      y={44}
      width={204}
      height={38}
      visible={false}
    >
      <list
        var={isFoe ? 'listFoeAlters' : 'listMyAlters'}
        width={204}
        height={38}
        spaceX={6}
        repeatY={1}
      >
        <box width={38} height={38}>
          <image name="icon" width={38} height={38} />
        </box>
      </list>
    </box>
  </box>
);

/**
 * Lies just under the heads, which end at 102 + 88 = 190. The inner row has no width of its own,
 * so a longer number grows away from the screen's edge on either side.
 */
const SkillDamage = ({ isFoe }: { isFoe: boolean }) => (
  <box
    var={isFoe ? 'boxFoeSkillDmg' : 'boxMySkillDmg'}
    {...atEdge(isFoe)}
    y={194}
    width={250}
    height={40}
    visible={false}
  >
    <image skin={isFoe ? 'ui/zhandou/foe.png' : 'ui/zhandou/own.png'} width={250} height={40} />
    <hBox y={4} space={6} align="middle" {...atEdge(isFoe, 20)}>
      <PaleText text="伤害" />
      <GoldText var={isFoe ? 'labFoeSkillDmg' : 'labMySkillDmg'} />
    </hBox>
  </box>
);

/** A lord stands in the corner on his side, and looks over the lower bar. */
const Lord = ({ isFoe }: { isFoe: boolean }) => (
  <RTRelicS
    var={isFoe ? 'boxRelicStageFoe' : 'boxRelicStage'}
    scaleX={isFoe ? -1 : 1}
    mouseEnabled={false}
  >
    <box name="relic" />
  </RTRelicS>
);

/**
 * Beside the lord lie the skills that he casts in turn. While he casts, there is the skill's name.
 */
const LordSkills = ({ isFoe }: { isFoe: boolean }) => (
  <box
    var={isFoe ? 'boxFoeRelic' : 'boxMyRelic'}
    {...atEdge(isFoe, 184)}
    bottom={136}
    width={172}
    height={72}
    visible={false}
    mouseThrough
  >
    <list var={isFoe ? 'boxRs2' : 'boxRs1'} width={172} height={72} repeatY={1}>
      <BattleRSBox width={43} height={72}>
        <image name="imgIcon" x={1} y={16} width={40} height={40} />
        <GoldText name="labNo" y={16} width={42} height={40} align="center" valign="middle" />
        <PaleText name="labCost" y={40} width={42} align="right" />
        <image name="lock" skin="ui/zhandou/lock.png" x={1} y={16} />
      </BattleRSBox>
    </list>
    <image name="word" x={isFoe ? 43 : 129} y={38} {...centred} />
  </box>
);

/**
 * The caster of a great skill comes into the picture from his side, and with him the skill's name.
 */
const CloseUp = ({ isFoe }: { isFoe: boolean }) => {
  // Each side has its own animation name, so that one can be played without the other.
  const ani = isFoe ? 'ani6' : 'ani5';
  // Off the screen by 250 on either side: 750 + 250 = 1000.
  const from = isFoe ? 1000 : -250;
  // Mirrored as well: 750 - 220 = 530.
  const at = isFoe ? 530 : 220;
  // Slides in until 4, stands until 12, and is gone at 15. The repeated value at 12 is what holds
  // the figure still; without it he would drift back from 4 onwards. The casts keep each pair a
  // tuple of value and easing rather than a loose array.
  const move = {
    x: {
      0: from,
      4: [at, 'cubicOut'] as [number, 'cubicOut'],
      12: at,
      15: [from, 'quadIn'] as [number, 'quadIn'],
    },
    visible: { 0: true, 15: false },
  };
  // The box starts outside and hidden, as the animation's first key expects. Only the model is
  // mirrored for a foe; the name beside it is writing and must not be.
  return (
    <box x={from} y={760} visible={false} mouseEnabled={false} {...{ [ani]: move }}>
      <box var={isFoe ? 'ultimateModel2' : 'ultimateModel'} scaleX={isFoe ? -1 : 1} />
      <image var={isFoe ? 'imgBigWord2' : 'imgBigWord'} x={isFoe ? -260 : -40} y={-120} />
    </box>
  );
};

/**
 * Later children cover earlier ones, so the low effects lie under the fighters and the high ones
 * over them. Whatever is inside boxAniRoot moves with it when it is shifted or scaled, while
 * heads, skills and counters stay still. The centred boxes keep the battlefield's fixed 750 by
 * 1334, but the lord skills and the upper strip hang on the view itself and so follow the real
 * screen's edges. The loading curtain comes last to cover all of it, and takes touches while it
 * shows.
 */
export default (
  <view width={750} height={1334} top={0} bottom={0} left={0} right={0}>
    <box width={750} height={1334} centerX={0} centerY={0} mouseThrough>
      <box var="boxAniRoot" width={750} height={1334} mouseThrough>
        <image var="imgGround" x={375} y={667} {...centred} />
        <box
          var="BeautyModel"
          x={560}
          y={384}
          mouseEnabled={false}
          ani7={{ y: { 0: 384, 5: 366, 10: 384, 15: 372, 20: 384 } }}
        />
        <box var="boxLowEffLayer" width={750} height={1334} mouseEnabled={false} />
        <box width={750} height={1334} mouseEnabled={false}>
          <Lord isFoe={false} />
          <Lord isFoe />
          <box var="boxLordLights" width={750} height={1334} zOrder={999} />
        </box>
        <box var="boxStage" width={750} height={1334} mouseThrough>
          {places.map((index) => (
            <Place index={index} isFoe={false} />
          ))}
          {places.map((index) => (
            <Place index={index} isFoe />
          ))}
        </box>
        <box var="boxHighEffLayer" width={750} height={1334} mouseEnabled={false} />
      </box>
    </box>

    <LordSkills isFoe={false} />
    <LordSkills isFoe />

    <box width={750} height={1334} centerX={0} centerY={0} mouseThrough>
      <box var="boxCast" visible={false}>
        <image var="imgCastName" anchorX={0.5} anchorY={0.5} />
      </box>
      <box var="boxWordLayer" width={750} height={1334} mouseEnabled={false} />
      <box var="boxeff" y={700} mouseEnabled={false} />
      <CloseUp isFoe={false} />
      <CloseUp isFoe />
      <box var="boxFightStartEff2" x={375} y={620} mouseEnabled={false} />
      <image var="imgActing" skin="ui/zhandou/acting.png" {...centred} alpha={0} />
    </box>

    <box left={0} right={0} top={0} height={240} mouseThrough>
      <image skin="ui/zhandou/strip.png" left={0} right={0} height={102} />
      <RTCardSpeedShow
        var="shiJianZhou"
        centerX={0}
        width={750}
        height={100}
        mouseEnabled={false}
      />
      <box var="boxChlgInfo" y={102} left={0} right={0} height={88} mouseThrough>
        <Side isFoe={false} />
        <Side isFoe />
      </box>
      <image var="imgRound" skin="ui/zhandou/round.png" centerX={0} y={98} width={150} height={54}>
        <GoldText
          var="labRound"
          width={150}
          height={44}
          align="center"
          valign="middle"
          fontSize={26}
        />
      </image>
      <PaleText
        var="imgTipArena"
        text="最后几回合"
        centerX={0}
        y={256}
        fontSize={24}
        color="#ffd7a0"
        bold
        visible={false}
      />
      <SkillDamage isFoe={false} />
      <SkillDamage isFoe />
    </box>

    <image var="imgFightStartMask" skin="ui/baseImg/zhezhao1.png" {...full()} visible={false} />
    <box var="imgLoadingBg" {...full()} visible={false} mouseEnabled>
      <Night />
      <image skin="ui/zhandou/versus.png" centerX={0} centerY={-135} />
      <BrushText
        text="两军对阵"
        centerX={0}
        centerY={0}
        fontSize={96}
        color="#ffd066"
        stroke={10}
      />
      <progressBar
        var="progLoading"
        skin="ui/baseImg/bar_jade.png"
        width={420}
        height={22}
        centerX={0}
        centerY={112}
      />
      <scaleButton
        var="btnCancel"
        skin="ui/baseImg/sbtn_blue.png"
        label="离开"
        labelSize={28}
        labelColors="#fff5e3"
        centerX={0}
        bottom={190}
      />
    </box>
  </view>
);

/** On the screen's edge behind a side, so far inside. */
function atEdge(isFoe: boolean, inside = 0) {
  // Gives one side only, as setting both would pin the box to two edges and fight with its width.
  // For a foe with 184 it is { right: 184 }.
  return isFoe ? { right: inside } : { left: inside };
}

/**
 * Must stay a function declaration: the layout above calls it while the module loads, and a const
 * down here would not be set yet.
 */
function full() {
  return { left: 0, right: 0, top: 0, bottom: 0 };
}
