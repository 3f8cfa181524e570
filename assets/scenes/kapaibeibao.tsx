/** The list of the player's heroes, with camps and jobs to choose from below it. */

import { CampFields, GoldButton, HeroCard, JadeButton, PaleText, Window } from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Shows the heroes as a grid of cards, with a strip for the bag's size, help and line-ups above it
 * and the camp and job filters below. The list is written as an element of its own through tagFor,
 * which ties the runtime name to the list tag, and the card inside it is the template that is
 * repeated for each hero.
 */
const RTDelayShowList = tagFor('render.runtime.runtime.RTDelayShowList', 'list');

/**
 * The view is pinned to all four sides, and the lower box to top 88 and bottom 0, so on a taller
 * screen the list gains the height. Four cards need 4 * 162 + 3 * 10 = 678 of the 680 between the
 * margins, so wider cards or gaps no longer fit. placeWidth and placeHeight match the 162 by 214
 * of the card and must follow it.
 */
export default (
  <view width={750} height={1120} left={0} right={0} top={0} bottom={0}>
    <box x={16} y={14} width={718} height={64} mouseThrough>
      <image skin="ui/baseImg/pill.png" y={12} width={200} height={40} />
      <PaleText text="伙伴" x={22} y={12} height={40} valign="middle" />
      <PaleText var="labGrid" x={76} y={12} height={40} valign="middle" color="#ffe59e" />
      <scaleButton var="btnAddGrid" x={176} y={-4} width={72} height={72}>
        <image var="imgAdd" skin="ui/baseImg/btn_add.png" x={14} y={14} width={44} height={44} />
      </scaleButton>
      <scaleButton
        var="btnHelp"
        skin="ui/baseImg/btn_help.png"
        right={318}
        y={-4}
        width={72}
        height={72}
      />
      <JadeButton
        var="btnRecomm"
        label="推荐阵容"
        right={162}
        width={150}
        height={64}
        labelSize={24}
      />
      <GoldButton var="btnFormat" label="布阵" right={0} width={150} height={64} labelSize={24} />
    </box>

    <box width={750} height={1032} top={88} bottom={0}>
      <Window width={750} />
      <RTDelayShowList
        var="listItems"
        selectEnable={false}
        left={35}
        right={35}
        top={18}
        bottom={104}
        spaceX={10}
        spaceY={12}
        repeatX={4}
        placeWidth={162}
        placeHeight={214}
      >
        <HeroCard runtime="render.card.rt.CardGridBig">
          <image name="job" x={125} y={154} width={28} height={28} />
          <image name="lock" skin="ui/baseImg/img_suo.png" x={8} y={112} width={32} height={32} />
          <image
            name="_sis"
            skin="ui/heroList/fujiang.png"
            x={3}
            y={35}
            scaleX={0.8}
            scaleY={0.8}
            visible={false}
          />
          <image name="imgNew" skin="ui/baseImg/xin.png" x={92} y={8} />
          <image name="colorImg" skin="ui/heroList/gilt.png" width={162} height={214} />
          <box name="coloreff" x={81} y={107} scaleX={1.27} scaleY={1.27} />
        </HeroCard>
      </RTDelayShowList>

      <CampFields x={30} bottom={18} />
    </box>
  </view>
);
