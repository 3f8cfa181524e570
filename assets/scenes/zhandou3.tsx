/**
 * The controls over the hunt and over all fights: the chest and the next stage, or speed, pause and
 * skipping.
 */

import { Dot, fullScreen, GoldText, PaleText, type Sign, TopBar } from '#pieces';
import type { Elements } from '#scene/elements';

/**
 * Stacks the controls in layers: the head with the damage counters and health bars, a shade for
 * the pause, the things of the hunt, the lower bar, and last the challenge button. It starts out
 * in the state of the hunt, with the chest, btnClose and the challenge button visible, while
 * boxControls, btnBack, the shade and the counters begin hidden. Several controls share one place
 * and take turns there through their visibility. BAR is the height of the lower bar and also the
 * bottom margin of the shade, so that the shade ends where the bar begins.
 */
const BAR = 96;
/** The way out, and then four fields. */
const OUT = 118;
/**
 * Four fields fill exactly what the way out leaves: 750 - 118 = 632 = 4 * 158. Inside boxControls
 * they start at 0, 158, 316 and 474. Whoever changes OUT or this width must keep that sum, or the
 * last field leaves the screen or a gap opens at its right.
 */
const FIELD = 158;

/**
 * Without a sign no icon is made, and signVar then has no effect; btnSpeed uses this to bring its
 * own picture as a child. Control takes width out of the props because the icon is centred by it:
 * (158 - 44) / 2 = 57 in a field, (118 - 44) / 2 = 37 in the way out. The icon ends at y 54, and
 * the label's top padding of 58 keeps the word below it. The remaining props are spread after the
 * defaults, so a caller can replace any label setting, but a width has to come through the width
 * prop.
 */
type ControlProps = Elements['scaleButton'] & { sign?: Sign; signVar?: string };

/** A field of the lower bar, with its word. */
const Control = ({ sign, signVar, children, width = FIELD, ...props }: ControlProps) => (
  <scaleButton
    width={width}
    height={BAR}
    labelSize={22}
    labelColors="#fff3d6"
    labelStroke={3}
    labelStrokeColor="#15101f"
    labelPadding="58,0,0,0"
    {...props}
  >
    {!!sign && (
      <image
        var={signVar}
        skin={`ui/signs/${sign}.png`}
        tint="#fff3d6"
        x={(width - 44) / 2}
        y={10}
        width={44}
        height={44}
      />
    )}
    {children}
  </scaleButton>
);

/** A number that grows while the fight goes on, and what the last blow added to it. */
const Damage = ({ isBoss }: { isBoss?: boolean }) => {
  // Keeps the fields of the two counters apart, since both are built in the same view: the total
  // gets boxDmg and labDmg, the boss gets boxDmg1 and labDmg1. Both lie at the same spot, 275 and
  // 156, so if both were shown, the boss's would cover the total.
  const suffix = isBoss ? '1' : '';
  return (
    <box
      var={`boxDmg${suffix}`}
      x={275}
      y={156}
      width={200}
      height={64}
      visible={false}
      mouseEnabled={false}
    >
      <PaleText text={isBoss ? '首领伤害' : '总伤害'} width={200} align="center" />
      <image var={`imgDmg${suffix}`} skin="ui/baseImg/touming.png" y={26} width={200} height={38}>
        <GoldText var={`labDmg${suffix}`} text="0" width={200} height={38} align="center" />
      </image>
      <box var={`boxAddCP${suffix}`} y={40} width={200} height={32} visible={false}>
        <PaleText var={`labAddCP${suffix}`} x={150} color="#55f6cf" fontSize={24} bold />
      </box>
    </box>
  );
};

/**
 * Later siblings are drawn over earlier ones, and several places depend on it. The challenge box
 * reaches down to 1308 of 1334 while the bar begins at 1238, so it has to come after the bar. The
 * shade comes before the hunt's boxes and the bar, and its margins spare the head and the bar, so
 * btnPause stays within reach while the shade takes the taps on the field. Within the second field
 * imgGoOn precedes btnPause and so glows behind it; skipAniBox at 553, the middle of the last
 * field, lies behind the two skip buttons in the same way.
 */
export default (
  <view {...fullScreen} mouseThrough>
    <box var="boxHead" width={750} centerX={0} top={0} height={100} mouseThrough>
      <TopBar />
    </box>

    <box width={750} centerX={0} top={0} height={300} mouseThrough>
      <Damage />
      <Damage isBoss />
      <box var="boxHit" x={250} y={226} width={250} height={26} visible={false}>
        <image var="ImgHP" skin="ui/baseImg/progress_suipian.png" width={180} height={20} />
        <image var="ProgHP" skin="ui/baseImg/progress_suipian$bar.png" width={180} height={20} />
        <PaleText var="labcnt" x={190} y={-4} />
      </box>
      <image
        var="imgTargetHP"
        skin="ui/baseImg/progress_suipian.png"
        x={158}
        y={230}
        width={435}
        height={26}
        visible={false}
        mouseEnabled={false}
      >
        <image
          var="progTargetHP"
          skin="ui/baseImg/progress_suipian$bar.png"
          width={435}
          height={26}
        />
        <PaleText var="labTargetHP" width={435} align="center" />
      </image>
      <box var="imgPlayed" x={300} y={210} width={150} height={64} visible={false}>
        <box var="boxRound" width={150} height={32}>
          <PaleText var="labPlayed" width={150} align="center" />
        </box>
        <PaleText var="labRes" y={32} width={150} align="center" />
      </box>
    </box>

    <image
      var="imgPause"
      skin="ui/baseImg/zhezhao1.png"
      tint="#22306a"
      alpha={0.5}
      left={0}
      right={0}
      top={102}
      bottom={BAR}
      visible={false}
      mouseEnabled
    />

    <box width={750} height={1334} centerX={0} bottom={0} mouseThrough>
      <box var="boxTask" x={8} y={932} width={262} height={94} mouseThrough />
      {/* The corner of the other side's lord, whom monsters don't have. */}
      <box var="boxHideWLoading1" x={386} y={1108} width={356} height={124} mouseThrough>
        <box var="boxEndless" width={356} height={124} mouseThrough />
      </box>
      <box var="boxHuntTreasure" x={265} y={900} width={220} height={206}>
        {/* Its light reaches over the task beside it, whose taps it must leave alone. */}
        <image skin="ui/zhandou/hoard.png" x={-110} y={-84} alpha={0.8} mouseEnabled={false} />
        <box var="imgTrea" x={110} y={96} scaleX={1.5} scaleY={1.5} />
        <progressBar
          var="progHuntT"
          skin="ui/baseImg/bar.png"
          x={-2}
          y={168}
          width={224}
          height={38}
          value={0}
        />
        <PaleText
          var="labHuntTime"
          x={-2}
          y={168}
          width={224}
          height={38}
          align="center"
          valign="middle"
          fontSize={24}
        />
        <Dot var="imgTipRwd" x={178} y={20} />
      </box>

      <box var="boxFightInfo" x={556} y={1066} width={190} height={32} mouseEnabled={false}>
        <box var="fightingAni" x={95} y={14} visible={false} />
      </box>
      <box var="pOper" x={632} y={932} width={100} height={110} mouseThrough>
        <scaleButton var="btnFormat" width={100} height={110}>
          <image skin="ui/baseImg/medal_ink.png" x={14} width={72} height={72} />
          <image var="imgformat" x={24} y={10} width={52} height={52} />
          <PaleText text="布阵" y={78} width={100} align="center" fontSize={24} />
        </scaleButton>
      </box>
    </box>

    <box height={BAR} left={0} right={0} bottom={0} mouseThrough>
      <image
        var="imgBar"
        skin="ui/baseImg/bar_bottom.png"
        left={-6}
        right={-6}
        height={BAR + 6}
        mouseEnabled
      />
      <box width={750} height={BAR} centerX={0} mouseThrough>
        <Control var="btnClose" sign="home" label="回城" width={OUT} />
        <Control var="btnBack" sign="retreat" label="放弃" width={OUT} visible={false} />
        <box var="boxControls" x={OUT} width={750 - OUT} height={BAR} mouseThrough visible={false}>
          <box var="boxHideWLoading" width={750 - OUT} height={BAR} mouseThrough>
            <Control var="btnBuff" sign="aura" label="状态" />
            <image
              var="imgGoOn"
              skin="ui/baseImg/lit.png"
              x={FIELD}
              width={FIELD}
              height={BAR}
              visible={false}
            />
            <Control var="btnPause" sign="pause" signVar="signPause" label="暂停" x={FIELD} />
            <Control var="btnSpeed" x={2 * FIELD} label="加速">
              <image
                var="imgSpeed"
                skin="ui/zhandou/1time.png"
                x={47}
                y={9}
                width={64}
                height={46}
              />
            </Control>
            <box var="skipAniBox" x={3 * FIELD + FIELD / 2} y={44} mouseEnabled={false} />
            <Control var="btnSkip" sign="skip" label="跳过" x={3 * FIELD} />
            <Control var="btnskip1" sign="skip" label="跳过" x={3 * FIELD} visible={false} />
          </box>
        </box>
      </box>
    </box>

    <box width={750} height={1334} centerX={0} bottom={0} mouseThrough>
      <box var="boxChlgInfoB" x={556} y={1092} width={190} height={216} mouseThrough>
        <box var="anibox" x={95} y={86} mouseEnabled={false} />
        <scaleButton
          var="btnChlg"
          skin="ui/zhandou/sbtn_tiaozhan.png"
          x={15}
          y={8}
          width={160}
          height={160}
          labelSize={24}
          labelBold
          labelColors="#fff3d6"
          labelStroke={5}
          labelStrokeColor="#15101f"
        >
          <image var="imgChlg" skin="ui/baseImg/touming.png" y={104} width={160} height={52}>
            <GoldText
              var="fightBtnText"
              text="挑战"
              width={160}
              height={52}
              align="center"
              valign="middle"
              font="brush"
              fontSize={44}
              stroke={8}
            />
          </image>
          <image skin="ui/baseImg/ribbon_paper.png" x={-11} y={158} width={182} height={44} />
          <label
            var="labStageName"
            x={-11}
            y={158}
            width={182}
            height={38}
            align="center"
            valign="middle"
            fontSize={24}
            bold
            color="#8a1f2c"
          />
        </scaleButton>
      </box>
    </box>
  </view>
);
