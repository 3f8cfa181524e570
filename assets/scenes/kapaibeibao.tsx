/** The list of the player's heroes, with camps and jobs to choose from below it. */

import { GoldButton, HeroCard, JadeButton, PaleText, Window } from '#pieces';
import { tagFor } from '#scene/tagFor';

const RTDelayShowList = tagFor('render.runtime.runtime.RTDelayShowList', 'list');

const CAMPS = ['ALL', 'zhenying', 'zhenying1', 'zhenying2', 'zhenying3', 'zhenying4'];
const JOBS = ['zhan', 'fa', 'fu', 'tan'];

/** Side of a filter, and the room that it takes. */
const SIGN = 60;
const STEP = 88;

const Filter = ({ at, skin }: { at: number; skin: string }) => (
  <box name={`item${at}`} x={at * STEP} width={STEP} height={80}>
    <image skin={skin} x={(STEP - SIGN) / 2} y={10} width={SIGN} height={SIGN} />
  </box>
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
        left={35}
        right={35}
        top={18}
        bottom={104}
        spaceX={10}
        spaceY={12}
        repeatX={4}
      >
        <HeroCard runtime="render.runtime.runtime.CardGridBig" />
      </RTDelayShowList>

      <box var="xiaLaDi" x={22} bottom={100} width={462} height={84} visible={false}>
        <image skin="ui/baseImg/dark.png" width={462} height={84} />
        <image var="subSelected" skin="ui/baseImg/shade.png" width={STEP} height={84} />
        <tab var="tabBelongSub" x={8} y={2} width={440} height={80}>
          <Filter at={0} skin="ui/baseImg/ALL.png" />
          {JOBS.map((job, at) => (
            <Filter at={at + 1} skin={`ui/heroList/${job}.png`} />
          ))}
        </tab>
      </box>

      <box x={22} bottom={14} width={706} height={84}>
        <image var="tabBelongDi" skin="ui/baseImg/dark.png" width={706} height={84} />
        <image var="belongSelected" skin="ui/baseImg/shade.png" width={STEP} height={84} />
        <tab var="tabBelong" x={8} y={2} width={528} height={80}>
          {CAMPS.map((camp, at) => (
            <Filter at={at} skin={`ui/baseImg/${camp}.png`} />
          ))}
        </tab>
        <scaleButton var="itemSub" x={556} y={2} width={140} height={80}>
          <PaleText text="职业" x={20} height={80} valign="middle" />
          <image
            name="arrow"
            skin="ui/baseImg/arrow.png"
            x={100}
            y={40}
            anchorX={0.5}
            anchorY={0.5}
            width={36}
            height={36}
          />
        </scaleButton>
      </box>
    </box>
  </view>
);
