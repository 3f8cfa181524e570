/** Whole ways through the tree of talents that suit a hero's job. */

import { GoldButton, RichText, Row, SkillCell, Window } from '#pieces';

/**
 * Two recommendations fit without scrolling: 2 * 244 + 18 = 506 of 520. Each cell carries its own
 * runtime and finds its parts by name, since vars could not tell the repeated cells apart. The
 * skills are drawn at 0.7 of their size to fit the row.
 */
export default (
  <view width={694} height={640} centerX={0} centerY={0}>
    <Window width={694} height={640} title="推荐天赋" cross>
      <list var="listRelic" x={24} y={88} width={646} height={520} repeatX={1} spaceY={18}>
        <box runtime="render.runtime.tianfu.TalentRecomCell" width={646} height={244}>
          <Row width={646} height={244} />
          <RichText name="desc" x={24} y={18} width={440} fontSize={24} />
          <GoldButton name="act" label="采用" x={482} y={24} width={144} height={74} />
          <list name="listSkill" x={20} y={152} width={610} height={72} repeatY={1} spaceX={6}>
            <SkillCell scaleX={0.7} scaleY={0.7} />
          </list>
        </box>
      </list>
    </Window>
  </view>
);
