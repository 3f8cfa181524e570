/**
 * A guild's court: six houses for six things to do, the hall of its members, and a jar that shakes
 * in the middle.
 */

import type { Recipes } from '#art';
import { Backdrop, Dark, Dot, Page, PaleText, Row, STRIP, Text } from '#pieces';
import type { Course } from '#scene/elements';
import recipes from '../art/guild';

/**
 * The wider type lets `House` look a picture up by a plain string.
 */
const pictures: Recipes = recipes;
/** Pictures of houses keep so much free below the foot. */
const ROOM = 12;

/**
 * What one house needs; the sizes are not given here but come from the recipe of its picture.
 */
interface HouseProps {
  /** Field of the view; its light is called so, too, with a 1. */
  var: string;
  /**
   * Key of the recipe and part of two file names: `hall` stands for `hall.png` and
   * `hall_light.png`, so a new house needs all three.
   */
  skin: string;
  text: string;
  /**
   * Field of the dot on the plate; without it no dot is made.
   */
  dot?: string;
  /** The middle of its foot. */
  x: number;
  y: number;
  /**
   * Works on the picture, its light and `ROOM`, but not on the plate, whose words keep their size.
   */
  scale?: number;
  /**
   * Moves the picture alone: `House` does not take it out by name, so it stays in `motion`, which
   * only the first image receives. The light and the plate keep still.
   */
  ani1?: { x: Course };
  /** Has a lock until its feature opens. */
  opensLater?: boolean;
}

/**
 * Turns the middle of the foot into the upper left corner. A picture of 200 by 180 at x 122, y 806
 * would start at 122 - 100 = 22 and 806 - 180 + 12 = 638; it ends at 818, and the foot, 12 above
 * its edge, stands at 806.
 */
const House = (props: HouseProps) => {
  const { var: field, skin, text, dot, x, y, scale = 1, opensLater, ...motion } = props;
  // The skin must have a recipe: without one this is undefined, and reading its width on the next
  // line throws.
  const picture = pictures[skin]!;
  const size = { width: picture.width * scale, height: picture.height * scale };
  // Room for the words, 28 for each character and 36 around them: two characters give 92, three
  // give 120. The dot follows the right end of the plate, at 120 - 16 = 104 for three.
  const wide = text.length * 28 + 36;
  return (
    <scaleButton var={field} x={x - size.width / 2} y={y - size.height + ROOM * scale} {...size}>
      <image skin={`ui/guild/${skin}.png`} {...size} {...motion} />
      <image var={`${field}1`} skin={`ui/guild/${skin}_light.png`} {...size} visible={false} />
      <box name="plate" centerX={0} y={size.height - 24} width={wide} height={42}>
        <Dark width={wide} height={42} />
        <PaleText
          text={text}
          width={wide}
          height={40}
          align="center"
          valign="middle"
          fontSize={26}
          bold
          color="#ffe59e"
        />
        {opensLater && (
          <image name="lock" skin="ui/baseImg/img_suo.png" x={-16} y={4} width={32} height={34} />
        )}
        {!!dot && <Dot var={dot} x={wide - 16} y={-12} />}
      </box>
    </scaleButton>
  );
};

/** The jar shakes now and then. */
const SHAKE: { x: Course } = { x: { 0: 0, 50: 0, 52: 3, 54: -3, 56: 3, 58: -2, 60: 0, 63: 0 } };

/**
 * The backdrop fills the whole screen, while the houses stand in a centred box of 750 by 1334, so
 * their distances stay the same on any screen. `tipEnrollBg` starts hidden and has its middle at
 * 520 + 104 = 624, the x of `btnClanBattle`; move both together. It comes after the houses, so
 * none of them covers it.
 */
const Court = () => (
  <>
    <box left={0} right={0} top={0} bottom={0}>
      <Backdrop skin="ui/bgs/guildCourt.jpg" focus={0.5} />
    </box>
    <box width={750} height={1334} centerX={0} centerY={0} mouseThrough>
      <House var="btnMember" skin="hall" text="成员" dot="imgTipApply" x={375} y={628} />
      <House var="btnShop" skin="stall" text="商店" x={122} y={806} />
      <House var="btnSkill" skin="pagoda" text="技能" dot="imgTipSkill" x={636} y={806} />
      <House
        var="btnFm"
        skin="jar"
        text="封魔"
        dot="imgTipFm"
        x={375}
        y={892}
        scale={0.82}
        ani1={SHAKE}
        opensLater
      />
      <House var="btnBoss" skin="cave" text="首领" dot="imgTipBoss" x={126} y={1064} opensLater />
      <House
        var="btnClanBattle"
        skin="drum"
        text="公会战"
        dot="imgTipCB"
        x={624}
        y={1066}
        opensLater
      />
      <House var="btnQuest" skin="board" text="任务" dot="imgTipQuest" x={375} y={1142} />
      <box var="tipEnrollBg" x={520} y={1100} width={208} height={40} visible={false}>
        <image skin="ui/baseImg/time.png" width={208} height={40} />
        <PaleText var="labEnrollState" x={14} height={40} valign="middle" />
        <PaleText var="labEnrollTime" right={14} height={40} valign="middle" />
      </box>
      <box var="boxOpenEff" />
      <box var="yeEff" />
      <box var="yanEff" />
    </box>
  </>
);

/**
 * The sheet runs from 250 to 736. Its two buttons and the notice's width are measured from its
 * right side, so they follow when it changes.
 */
const SHEET = 486;

/**
 * The sheet ends at STRIP + 14 + 182 = STRIP + 196, and `jtbtn` starts at STRIP + 184, so the
 * handle overlaps it by 12 and has to come later to lie on top. `imgSheet` takes the mouse, which
 * keeps presses on it from reaching the court behind. The chevron is anchored at its middle on the
 * origin of `jiantouimg`, so turning that box turns the arrow in place, with its own rotation of
 * -90 left as it is.
 */
export default (
  <Page
    strip="boxHeadInfo"
    scene={<Court />}
    tools={[
      { var: 'btnDonate', text: '捐献', sign: 'donate', dot: 'imgTipDonate' },
      { var: 'btnList', text: '公会榜', sign: 'rank' },
    ]}
  >
    <box x={16} y={STRIP} width={220} height={226}>
      <image skin="ui/guild/cloth.png" />
      <label
        var="labName"
        x={20}
        width={180}
        height={116}
        align="center"
        valign="middle"
        wordWrap
        fontSize={42}
        bold
        color="#ffe9b0"
        stroke={6}
        strokeColor="#4a0e1c"
      />
      <image skin="ui/baseImg/lacquer.png" x={55} y={118} width={110} height={44} />
      <PaleText
        var="labLev"
        y={118}
        width={220}
        height={42}
        align="center"
        valign="middle"
        fontSize={25}
        bold
      />
    </box>
    <box var="infobox" x={250} y={STRIP + 14} width={SHEET} height={182}>
      <Row var="imgSheet" width={SHEET} height={182} mouseEnabled />
      <Text var="labMaster" x={20} y={16} fontSize={25} />
      <Text text="资金" x={20} y={54} fontSize={25} />
      <progressBar var="proTask" skin="ui/baseImg/bar.png" x={78} y={58} width={150} height={22} />
      <Text var="labFund" x={236} y={54} fontSize={23} color="#7a5140" />
      <scaleButton
        var="btnTip"
        skin="ui/baseImg/btn_help.png"
        x={SHEET - 62}
        y={8}
        width={54}
        height={54}
      />
      <html var="htmlNotice" x={20} y={94} width={SHEET - 84} />
      <scaleButton var="btnNotice" x={SHEET - 66} y={96} width={60} height={72}>
        <image skin="ui/baseImg/medal_jade.png" x={4} y={8} width={52} height={52} />
        <image skin="ui/signs/notice.png" tint="#fff3d6" x={17} y={21} width={26} height={26} />
      </scaleButton>
    </box>
    <scaleButton var="jtbtn" x={447} y={STRIP + 184} width={88} height={52}>
      <image skin="ui/baseImg/lacquer.png" x={4} y={6} width={80} height={36} />
      <box var="jiantouimg" x={44} y={24}>
        <image skin="ui/baseImg/chevron.png" anchorX={0.5} anchorY={0.5} rotation={-90} />
      </box>
    </scaleButton>
  </Page>
);
