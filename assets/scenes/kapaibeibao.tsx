/** The list of the player's heroes, with camps and jobs to choose from below it. */

import { GoldButton, HeroCard, JadeButton, PaleText, Window } from '#pieces';
import type { Elements } from '#scene/elements';
import { tagFor } from '#scene/tagFor';

const RTDelayShowList = tagFor('render.runtime.runtime.RTDelayShowList', 'list');

const CAMPS = ['ALL', 'zhenying', 'zhenying1', 'zhenying2', 'zhenying3', 'zhenying4'].map(
  (camp) => `ui/baseImg/${camp}.png`,
);
const JOBS = [
  'ui/baseImg/ALL.png',
  ...['zhan', 'fa', 'fu', 'tan'].map((job) => `ui/heroList/${job}.png`),
];

/** Side of a sign, and the room that it takes. */
const SIGN = 62;
const STEP = 86;

type FiltersProps = Elements['tab'] & { marker: string; skins: readonly string[] };

/** Signs of which one is chosen. */
const Filters = ({ marker, skins, ...props }: FiltersProps) => (
  <tab width={STEP * skins.length} height={88} {...props}>
    <image var={marker} skin="ui/baseImg/chosen.png" y={2} width={STEP} height={84} />
    {skins.map((skin, at) => (
      <box name={`item${at}`} x={at * STEP} width={STEP} height={88}>
        <image skin={skin} x={(STEP - SIGN) / 2} y={13} width={SIGN} height={SIGN} />
      </box>
    ))}
  </tab>
);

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
        right={324}
        width={60}
        height={60}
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
      >
        <HeroCard runtime="render.card.rt.CardGridBig">
          <image name="job" x={118} y={40} width={34} height={34} />
          <image name="lock" skin="ui/baseImg/img_suo.png" x={118} y={82} width={34} height={34} />
          <image name="imgNew" skin="ui/heroList/xin.png" x={98} y={6} />
          <image name="colorImg" skin="ui/heroList/gilt.png" width={162} height={214} />
          <box name="coloreff" x={81} y={107} scaleX={1.27} scaleY={1.27} />
        </HeroCard>
      </RTDelayShowList>

      <box var="xiaLaDi" x={140} bottom={102} width={456} height={88} visible={false}>
        <image skin="ui/baseImg/dark.png" width={456} height={88} />
        <Filters var="tabBelongSub" marker="subSelected" skins={JOBS} />
      </box>

      <box x={22} bottom={14} width={640} height={88}>
        <image var="tabBelongDi" skin="ui/baseImg/dark.png" width={640} height={88} />
        <scaleButton var="itemSub" width={112} height={88}>
          <PaleText text="职业" x={20} height={88} valign="middle" />
          <image
            name="arrow"
            skin="ui/baseImg/arrow.png"
            x={90}
            y={44}
            anchorX={0.5}
            anchorY={0.5}
            width={30}
            height={30}
          />
        </scaleButton>
        <Filters var="tabBelong" marker="belongSelected" skins={CAMPS} x={112} />
      </box>
    </box>
  </view>
);
