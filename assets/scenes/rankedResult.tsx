/**
 * How a ranked match ended: a new lantern beside the old one, or the same one with its bars, and
 * what it has brought.
 */

import { GoldButton, GoldText, Lantern, PaleText, Text, Thing, Window } from '#pieces';

/**
 * Shared by the names of the old and the new level, so that each is centred in a strip of its own:
 * one from 20 to 350, the other from 340 to 670.
 */
const half = { width: 330, align: 'center' } as const;

/**
 * boxUpLev and boxLev cover the same area and neither is hidden here, so the code behind the scene
 * has to leave just one of them visible: the two lanterns with the arrow, or the single one with
 * its bars. labPoints has the place of prgUpLev and comes after it, so its figures lie on the bar.
 * imgEff comes before the window and is therefore drawn behind it, at a point 110 above its upper
 * edge; it takes no mouse, so an effect there doesn't catch taps.
 */
export default (
  <view width={690} height={664} centerX={0} centerY={60}>
    <box var="imgEff" x={345} y={-110} mouseEnabled={false} />
    <Window width={690} height={664}>
      <image skin="ui/ranked/stage.jpg" x={16} y={16} width={658} height={330} />
      <box var="boxUpLev" width={690} height={420}>
        <Lantern var="lanternOld" x={40} y={70} scaleX={0.72} scaleY={0.72} />
        <image skin="ui/baseImg/arrow.png" x={322} y={160} />
        <Lantern var="lanternNew" x={380} y={26} scaleX={0.86} scaleY={0.86} />
        <Text var="labLastLev" x={20} y={358} {...half} fontSize={27} />
        <Text var="labNewLev" x={340} y={358} {...half} fontSize={30} bold color="#8f4404" />
      </box>
      <box var="boxLev" width={690} height={420}>
        <Lantern var="lantern" x={40} y={30} scaleX={0.86} scaleY={0.86} />
        <GoldText var="labLev" x={360} y={70} width={290} align="center" fontSize={36} />
        <progressBar
          var="prgUpLev"
          skin="ui/baseImg/bar.png"
          x={360}
          y={150}
          width={290}
          height={34}
        />
        <PaleText
          var="labPoints"
          x={360}
          y={150}
          width={290}
          height={32}
          align="center"
          valign="middle"
          fontSize={24}
        />
        <progressBar
          var="prgDownLev"
          skin="ui/baseImg/bar_blue.png"
          x={360}
          y={214}
          width={290}
          height={20}
        />
        <PaleText text="护段积分" x={360} y={242} width={290} align="center" />
      </box>
      <Text var="labCurPoitns" x={36} y={412} fontSize={26} />
      <Text var="labTotalPoints" x={262} y={412} fontSize={26} />
      <image var="imgArrow" skin="ui/baseImg/img_jt15.png" x={500} y={408} width={36} height={36} />
      <Text var="labAddPoints" x={542} y={411} fontSize={27} bold />
      <list var="listItems" x={36} y={480} width={240} height={124} repeatY={1} spaceX={10}>
        <Thing size={124} />
      </list>
      <GoldButton var="btnDone" label="确认" x={360} y={500} width={290} height={84} />
    </Window>
  </view>
);
