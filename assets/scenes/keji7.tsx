/**
 * What a lord can learn: six skills hang where something grows on him, and chains of stars lead
 * from one to the next.
 */

import {
  BEYOND,
  Dot,
  fullScreen,
  GoldButton,
  LordName,
  Low,
  lordSigns,
  Medal,
  Medals,
  Page,
  PaleText,
  Scene,
  TallBox,
} from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Draws the skill tree over the picture of a lord, and the tabs that switch between lords below
 * it. The table places gives the middles and before gives the parents; Chain reads both to lay
 * stars between two skills, and Skill reads the first to hang a cell. Both use the index as part
 * of the name, so the order of the table decides which skill appears where.
 */
const RTNav = tagFor('render.runtime.runtime.RTNav', 'tab');
const PressBox = tagFor('customUI.PressBox', 'box');
const RelicSkillGrid = tagFor('render.runtime.relic.RelicSkillGrid', 'box');

/**
 * Shared by the scene, the box of skills and the bar below, which starts here and is 1218 - 1040 =
 * 178 high.
 */
const EDGE = 1040;
const CELL = { width: 144, height: 170 };
/** Their middles, in the order of the table, and from which of them each is reached. */
const places = [
  [196, 606],
  [90, 404],
  [222, 232],
  [554, 606],
  [660, 404],
  [528, 232],
] as const;
/**
 * Must stay as long as places. The first skill has no parent, so Chain would fail for 0, and the
 * page therefore draws chains from 1 on.
 */
const before = [undefined, 0, 0, 0, 3, 3];
const STEP = 20;

/** A chain to a skill from the one before it. */
const Chain = ({ to }: { to: number }) => {
  const [[x, y], [fromX, fromY]] = [places[to]!, places[before[to]!]!];
  const length = Math.hypot(x - fromX, y - fromY);
  // Keeps 65 free at both ends, so that stars don't run under the icons. The chain to skill 1 is
  // about 228 long, which gives floor(98 / 20) = 4 stars, at 65, 85, 105 and 125. Skills closer
  // than 130 get none.
  const many = Math.floor((length - 130) / STEP);
  return (
    <box name={`line${to}`} mouseEnabled={false}>
      {Array.from({ length: many }, (_, at) => {
        // The part of the way already covered: the first star to skill 1 has 65 / 228, about 0.28.
        // The 7 taken off below centres a star of 14.
        const share = (65 + at * STEP) / length;
        return (
          <image
            skin="ui/baseImg/img_star.png"
            x={fromX + (x - fromX) * share - 7}
            y={fromY + (y - fromY) * share - 7}
            width={14}
            height={14}
          />
        );
      })}
    </box>
  );
};

/**
 * The offsets 72 and 62 are the middle of the icon, not of the 170 high cell: the icon has 20 + 52
 * and 10 + 52, and glow and ring share that point. Move them together, or the chains miss the
 * icons.
 */
const Skill = ({ at }: { at: number }) => {
  const [x, y] = places[at]!;
  return (
    <RelicSkillGrid name={`skill${at}`} x={x - 72} y={y - 62} {...CELL}>
      <image name="glow" skin="ui/bgs/lord_glow.png" x={-28} y={-38} width={200} height={200} />
      <image name="icon" x={20} y={10} width={104} height={104} />
      <image name="cir" skin="ui/bgs/lord_ring.png" x={12} y={2} width={120} height={120} />
      <image name="lock" skin="ui/baseImg/img_suo.png" x={92} y={80} />
      <image skin="ui/baseImg/pill.png" y={128} width={144} height={38} />
      <PaleText name="name" x={16} y={128} height={38} valign="middle" fontSize={25} bold />
      <PaleText
        name="labpro"
        x={84}
        y={128}
        width={46}
        height={38}
        align="right"
        valign="middle"
        fontSize={23}
      />
      <Dot name="tip" x={112} y={0} />
    </RelicSkillGrid>
  );
};

/**
 * The selected look is drawn over the dark medal but under the sign, so the sign stays visible in
 * both states.
 */
const Lord = ({ at }: { at: number }) => (
  <PressBox name={`item${at}`} x={at * 104} width={96} height={96}>
    <image skin="ui/baseImg/medal_ink.png" x={11} y={11} width={74} height={74} />
    <box name="select" width={96} height={96} visible={false}>
      <image skin="ui/bgs/lord_glow.png" x={-12} y={-12} width={120} height={120} />
      <image skin="ui/baseImg/medal_jade.png" x={5} y={5} width={86} height={86} />
    </box>
    <image skin={`ui/signs/${lordSigns[at]}.png`} x={28} y={28} width={40} height={40} />
    <Dot var={`imgTip${at}`} x={66} y={4} />
  </PressBox>
);

/**
 * Chains come before skills so that the cells lie on top of the stars.
 */
export default (
  <Page
    bar={false}
    scene={
      <Scene var="imgAdptBg" skin="ui/bgs/lord_home_10001.jpg" edge={EDGE} grows>
        <TallBox x={375} bottom={0}>
          <box var="boxLord" mouseEnabled={false} />
        </TallBox>
      </Scene>
    }
  >
    {/* As the lord grows, what hangs on him rises. */}
    <box width={750} top={0} bottom={fullScreen.height - EDGE} mouseThrough>
      <box var="icons" width={750} height={EDGE} centerY={0} mouseThrough>
        {places.slice(1).map((_, at) => (
          <Chain to={at + 1} />
        ))}
        {places.map((_, at) => (
          <Skill at={at} />
        ))}
      </box>
    </box>
    <Low>
      <LordName x={8} y={700} />
      <image
        skin="ui/baseImg/bar_bottom.png"
        y={EDGE}
        left={BEYOND}
        right={BEYOND}
        height={1218 - EDGE}
        mouseEnabled
      />
      <GoldButton var="btnSum" label="施法顺序" x={430} y={1105} width={296} height={86} />
      <RTNav var="tabRelicSkill" x={22} y={1102} width={416} height={96}>
        {lordSigns.map((_, at) => (
          <Lord at={at} />
        ))}
      </RTNav>
    </Low>
    <Medals side="left">
      <Medal var="resettechpoint" sign="reset" text="重置" />
    </Medals>
    <Medals side="right">
      <Medal var="btnTip" sign="rules" text="规则" />
    </Medals>
  </Page>
);
