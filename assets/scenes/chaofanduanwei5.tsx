/**
 * A match of the ranked season: the foe above, oneself below, and between them the time until it
 * begins.
 */

import {
  BAR,
  Backdrop,
  BrushText,
  GoldButton,
  GoldText,
  Low,
  Medal,
  NineSeats,
  Page,
  PaleText,
} from '#pieces';

/**
 * Stacks two halves of this height, the foe's from 98 to 494 and one's own from 494 to 890. Side
 * fills both and gets the names of the fields it shall create, so that the view can reach each
 * half apart. Over the foe's half lies the picture of the search, and over the seam the seconds
 * that are left. The controls in Low begin at 916, below both halves, in plain numbers that do not
 * follow HIGH or TOP.
 */
const HIGH = 396;
/**
 * Where the foe's half begins. The own half and the countdown are reckoned from it too, so moving
 * it moves all three.
 */
const TOP = 98;

interface SideProps {
  /** Fields of the view. */
  name: string;
  rank: string;
  power: string;
  shape: string;
  /**
   * A box whose children "icon" and "name" are called the same on both sides, so look them up
   * inside this box.
   */
  lantern: string;
  /**
   * An empty box, a point at x 150 and y 396 - 66 = 330 of its half.
   */
  figure: string;
  seats: string;
  /**
   * Left out for oneself; NineSeats then gets a plain false.
   */
  isFoe?: boolean;
}

/**
 * The figure comes first, so that names, lantern and seats are drawn over it. Whatever hangs at
 * the lower edge is counted up from HIGH, as the power at 396 - 52 = 344; the upper parts count
 * from the top. The hBox moves the rank along when a name is long.
 */
const Side = ({ isFoe, name, rank, power, shape, lantern, figure, seats }: SideProps) => (
  <>
    <box var={figure} x={150} y={HIGH - 66} />
    <hBox x={24} y={16} space={14} align="bottom">
      <GoldText var={name} fontSize={32} />
      <PaleText var={rank} fontSize={24} />
    </hBox>
    <box var={lantern} x={270} y={60} width={130} height={130}>
      <image name="icon" x={17} width={96} height={96} />
      <PaleText name="name" y={96} width={130} align="center" fontSize={24} />
    </box>
    <GoldText var={power} x={24} y={HIGH - 52} fontSize={28} />
    <PaleText var={shape} x={250} y={HIGH - 48} fontSize={25} />
    <NineSeats var={seats} isFoe={!!isFoe} x={426} y={46} />
  </>
);

/**
 * boxFindEff is drawn after boxTargetInfo and has the same size and a full picture, so it covers
 * the foe as long as it is shown. Its six small pictures stand 130 apart, from 0 to 650, by turns
 * at 140 and 180. The countdown is 96 high and starts 48 above the seam, at 446, so its middle is
 * at 494.
 */
export default (
  <Page
    scene={<Backdrop skin="ui/bgs/ranked.jpg" left={0} right={0} top={0} bottom={BAR} showsFoot />}
  >
    <box y={TOP} width={750} height={HIGH}>
      <image skin="ui/ranked/foe.jpg" width={750} height={HIGH} />
      <box var="boxTargetInfo" width={750} height={HIGH}>
        <Side
          isFoe
          name="labFoeName"
          rank="labFoeRank"
          power="labFoeCP"
          shape="imgTarZhenfa"
          lantern="imgFoeKRLev"
          figure="boxFoe"
          seats="ListFoeBox"
        />
      </box>
      <box var="boxFindEff" width={750} height={HIGH}>
        <image skin="ui/ranked/unknown.jpg" width={750} height={HIGH} />
        <box var="boxUnknown" x={375} y={HIGH - 20} />
        <box var="boxPassing" width={750} height={HIGH}>
          {[0, 1, 2, 3, 4, 5].map((at) => (
            <image skin={`ui/ranked/small${at}.png`} x={at * 130} y={140 + (at % 2) * 40} />
          ))}
        </box>
        <BrushText var="labFinding" y={40} width={750} align="center" fontSize={44} />
      </box>
    </box>
    <box y={TOP + HIGH} width={750} height={HIGH}>
      <image skin="ui/ranked/own.jpg" width={750} height={HIGH} />
      <Side
        name="labName"
        rank="labRank"
        power="labCP"
        shape="imgZhenfa"
        lantern="imgKRLev"
        figure="boxOwn"
        seats="ListBox"
      />
    </box>
    <box var="boxFightCD" x={327} y={TOP + HIGH - 48} width={96} height={96}>
      <image skin="ui/baseImg/medal_ink.png" width={96} height={96} />
      <GoldText
        var="labCD4Fight"
        width={96}
        height={92}
        align="center"
        valign="middle"
        fontSize={46}
      />
    </box>
    <Low>
      <checkBox
        var="cQuickFight"
        skin="ui/baseImg/checkbox.png"
        label="跳过战前布阵"
        x={76}
        y={938}
        labelSize={26}
        labelColors="#fff5e3"
      />
      <Medal var="btnFmt" text="布阵" sign="lineup" isOnInk x={520} y={916} />
      <Medal var="BtnTip" text="说明" sign="help" isOnInk x={624} y={916} />
      <GoldButton
        var="btnFindTarget"
        label="匹配对手"
        x={100}
        y={1064}
        width={550}
        height={104}
        labelSize={44}
      />
    </Low>
  </Page>
);
