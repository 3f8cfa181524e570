/**
 * The odds of the season's summons: its own heroes, all others, and things; each part folds away.
 */

import { Chance, MoreBelow, Text, Window } from '#pieces';

/**
 * The panel begins at 76 and takes 124 less than this, so it ends at 992 and keeps 48 free for the
 * lower edge.
 */
const HEIGHT = 1040;

/** A part of the pool, below its share. */
const Part = ({ at, text }: { at: number; text: string }) => (
  <box var={`box${at}`} runtime="render.summon.runtime.ChanceGroup" width={622} height={211}>
    <image skin="ui/baseImg/row.png" width={622} height={48} />
    <Text text={text} x={24} height={46} valign="middle" bold />
    <Text var={`labpro${at}`} x={420} width={120} height={46} align="right" valign="middle" bold />
    <scaleButton var={`btnopen${at}`} name="btnopen" x={550} y={-12} width={72} height={72}>
      <image name="arrow" skin="ui/baseImg/chevron.png" x={36} y={36} anchorX={0.5} anchorY={0.5} />
    </scaleButton>
    <list name="listcard" x={33} y={60} width={556} height={156} repeatX={4} spaceX={20}>
      <Chance />
    </list>
  </box>
);

/**
 * The number of a part goes into its fields: 0 gives box0, labpro0 and btnopen0. These have to
 * differ, because they belong to the whole view, while names such as listcard repeat in each part
 * and are looked for inside it. The vBox stacks the parts, so none has a height of its own on the
 * page that would need moving when another folds.
 */
export default (
  <view width={690} height={HEIGHT} centerX={0} centerY={0}>
    <Window width={690} height={HEIGHT} title="召唤概率" cross>
      <panel var="pShow" x={34} y={76} width={622} height={HEIGHT - 124} vScrollBarSkin="">
        <vBox var="vBox" width={622} space={14}>
          <Part at={0} text="本期英雄" />
          <Part at={1} text="其他英雄" />
          <Part at={2} text="道具" />
        </vBox>
      </panel>
      <MoreBelow var="imgNext" bottom={20} />
    </Window>
  </view>
);
