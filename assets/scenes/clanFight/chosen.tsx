/**
 * The island that the player has tapped: who holds it, who is there, and what he can do about it.
 */

import { GoldButton, JadeButton, PaleText, PlayerHead, Text, Tick } from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Builds the panel that stands just above the chat, from y 1128 - 246 = 882 down to TALK. It
 * starts hidden and has a headline with the guards' strength, then those who wait on either side
 * with the running fights between them and the right edge, and at the foot one button for what can
 * be done. Queue draws both waiting lists. SmallFightingBox is a box tag bound to the class path
 * given here and serves as the cell for a fight.
 */
const SmallFightingBox = tagFor('render.clan.clanFight.runtime.SmallFightingBox', 'box');

/**
 * Size of a head in the lists. In a cell of 58 it leaves (58 - 44) / 2 = 7 on each side, the 7
 * written beside each head; change them together.
 */
const HEAD = 44;
/**
 * Height of the panel. It is taken off TALK to find the upper edge, so a higher panel grows
 * upwards and still ends at the chat.
 */
const HEIGHT = 246;
/** The chat begins where this ends. */
export const TALK = 1128;

interface QueueProps {
  var: string;
  /** Field of the view for its name and how many there are. */
  label: string;
  /**
   * Left edge of both the label and the list under it.
   */
  x: number;
  /**
   * Room for whole heads of 58 with gaps of 2: 118 holds two, 178 holds three.
   */
  width: number;
  color: string;
}

/** The first of those who wait on one side; a tap shows all. */
const Queue = ({ var: field, label, x, width, color }: QueueProps) => (
  <>
    <Text var={label} x={x} y={62} fontSize={23} bold color={color} />
    <list
      var={field}
      x={x}
      y={90}
      width={width}
      height={58}
      repeatY={1}
      spaceX={2}
      selectEnable={false}
    >
      <box width={58} height={58}>
        <PlayerHead name="head" size={HEAD} x={7} y={7} />
      </box>
    </list>
  </>
);

/**
 * One place for three buttons: going out, beating the guards and speeding up. Only the first
 * starts visible. Whoever shows another must hide the one before, or the later one covers it.
 */
const action = { x: 402, y: 161, width: 328, height: 74 };

/**
 * The ground reaches 1000 beyond both sides, so that a screen wider than 750 shows no bare edge,
 * and it takes taps that hit no button, which keeps them from the map behind. The words over the
 * guards' bar are a text of their own, drawn after it. The lists cannot be selected.
 */
export const Chosen = () => (
  <box var="queueBox" y={TALK - HEIGHT} width={750} height={HEIGHT} visible={false}>
    <image skin="ui/baseImg/ground.png" left={-1000} right={-1000} height={HEIGHT} mouseEnabled />
    <image skin="ui/baseImg/edge.png" y={-3} left={-1000} right={-1000} height={18} />
    <hBox x={24} y={14} height={44} space={12} align="middle">
      <Text var="labQueueField" fontSize={34} bold color="#4e2a26" />
      <Text var="labQueueOwner" fontSize={25} bold />
    </hBox>
    <Text text="守卫" x={356} y={24} fontSize={23} color="#7a5140" />
    <progressBar
      var="progValue"
      skin="ui/baseImg/bar_red.png"
      x={408}
      y={24}
      width={150}
      height={24}
    />
    <PaleText
      var="labQueueProg"
      x={408}
      y={22}
      width={150}
      height={26}
      align="center"
      valign="middle"
      bold
    />
    <Text var="labAddScore" right={24} y={24} fontSize={23} bold color="#8f4404" />
    <Queue var="fightList" label="labQueueFight" x={24} width={118} color="#1c6b40" />
    <Queue var="defenseList" label="labQueueDefense" x={172} width={178} color="#b01c28" />
    <Text var="labQueueFighting" x={412} y={62} fontSize={23} bold />
    <list
      var="fightingList"
      x={412}
      y={90}
      width={240}
      height={58}
      repeatX={1}
      repeatY={1}
      selectEnable={false}
    >
      <SmallFightingBox width={240} height={58}>
        <PlayerHead name="headLeft" size={HEAD} x={7} y={7} />
        <image skin="ui/clan_war/fight.png" x={58} y={15} width={28} height={28} />
        <PlayerHead name="headRight" size={HEAD} x={93} y={7} />
        <Text name="time" x={160} height={58} valign="middle" />
      </SmallFightingBox>
    </list>
    <Tick var="checkAutoFight" label="自动打守卫" x={24} y={176} labelSize={23} />
    <hBox x={214} y={178} height={40} space={8} align="middle">
      <image var="imgTime" skin="ui/signs/hourglass.png" tint="#7a5140" width={28} height={28} />
      <Text var="labQueueTime" fontSize={28} bold />
    </hBox>
    <GoldButton var="startMoveBtn" label="出征" labelSize={34} {...action} />
    <GoldButton var="fightBotBtn" label="打守卫" labelSize={34} visible={false} {...action} />
    <JadeButton var="speedUpBtn" label="加速" labelSize={34} visible={false} {...action} />
  </box>
);
