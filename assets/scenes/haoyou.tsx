/**
 * Friends, their gifts, those who want to become friends, and those whom the player doesn't want to
 * hear.
 */

import {
  ClearOfHost,
  Coin,
  EdgeTabs,
  Foot,
  JadeButton,
  MoreBelow,
  Nothing,
  Page,
  PaleText,
  PersonRow,
  Scene,
} from '#pieces';
import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';

/**
 * Lays out four pages of people over one another: friends, gifts, blocked and applicants, in the
 * order of the tabs. `People` builds each from the field names it is given, and what differs, such
 * as points or foot, comes in as children. The pages fill the same place and none is hidden here,
 * so whoever handles the tabs has to show one at a time. The edge is where the picture ends, and
 * the lists start 22 below it.
 */
const EDGE = 420;

/** What stands on the picture of the teahouse. */
const InCapsule = ({ children, ...props }: Elements['hBox'] & { children: Child }) => (
  <hBox height={46} space={8} align="middle" {...props}>
    <image skin="ui/baseImg/time.png" left={-20} right={-20} height={46} />
    {children}
  </hBox>
);

/**
 * Since all four pages belong to one view, the field names must differ between them. The arrows'
 * numbers don't follow the order of the tabs: gifts have `imgArrow3`, applicants `imgArrow2`.
 */
interface ListProps {
  /**
   * Fields of the view: the page, its list, how many are in it, the arrow for more and why it is
   * empty.
   */
  box: string;
  list: string;
  count: string;
  more: string;
  empty: string;
  /**
   * The message itself, unlike the strings above, which are names of fields.
   */
  text: string;
  /**
   * Last part of the row's runtime: `RTHYGift` becomes `render.friends.RTHYGift`.
   */
  cell: string;
  /**
   * Stands on the page, outside the list, and is drawn over it.
   */
  children?: Child;
  /**
   * Goes into the row itself and so is repeated for each person.
   */
  rows?: Child;
}

/**
 * List and empty message take the same area, so one can replace the other. `btnOper` has no label
 * here; its text has to be set from outside.
 */
const People = ({ box, list, count, more, empty, text, cell, children, rows }: ListProps) => (
  <box var={box} width={750} top={0} bottom={0} mouseThrough>
    <list
      var={list}
      x={24}
      top={EDGE + 22}
      bottom={294}
      width={702}
      spaceY={12}
      vScrollBarSkin=""
      selectEnable={false}
    >
      <PersonRow runtime={`render.friends.${cell}`}>
        <JadeButton name="btnOper" x={526} y={14} width={160} height={64} />
        {rows}
      </PersonRow>
    </list>
    <MoreBelow var={more} bottom={292} />
    <InCapsule x={44} y={112}>
      <PaleText var={count} fontSize={24} />
    </InCapsule>
    <Nothing kind="friends" var={empty} text={text} top={EDGE + 22} bottom={294} />
    {children}
  </box>
);

/**
 * Both props are field names, not text or a picture, so two pages can each have points of their
 * own.
 */
const Points = ({ name, coin }: { name: string; coin: string }) => (
  <InCapsule right={44} y={28}>
    <ClearOfHost y={52} />
    <Coin var={coin} width={40} height={40} />
    <PaleText var={name} fontSize={26} />
  </InCapsule>
);

/**
 * `btnRefuse` occurs twice among the applicants: as a name within each row, for one person, and as
 * a field of the view in the foot, for all.
 */
export default (
  <Page
    strip={false}
    scene={
      <Scene var="imgAdptBg" skin="ui/bgs/teahouse.jpg" top={0} edge={EDGE} title="好友">
        <EdgeTabs
          var="tabFriendFunc"
          tabs={[
            { text: '好友' },
            { text: '礼物', dot: 'imgTipGift' },
            { text: '黑名单' },
            { text: '申请', dot: 'imgTipApp' },
          ]}
        />
      </Scene>
    }
  >
    <People
      box="boxFriends"
      list="listFriends"
      count="labFriendNum"
      more="imgArrow1"
      empty="labNoFriendTip"
      text="还没有好友。点添加，茶馆里总有人等着。"
      cell="RTHYBaseCell"
    >
      <Points name="labFriendPoint" coin="imgcoin" />
      <Foot
        jade={[
          { var: 'btnDelFriend', label: '删除', labelSize: 26 },
          { var: 'btnAddFriend', label: '添加', labelSize: 26 },
        ]}
        gold={{ var: 'btnSendAllGift', label: '一键赠送' }}
      />
    </People>
    <People
      box="boxGiftList"
      list="listGifts"
      count="labGiftNum"
      more="imgArrow3"
      empty="labNoGiftTips"
      text="现在没有新的礼物。"
      cell="RTHYGift"
    >
      <Points name="labFriendPoint1" coin="imgcoin1" />
      <Foot gold={{ var: 'btnGetAllGift', label: '一键领取' }} />
    </People>
    <People
      box="boxBlocked"
      list="listBlocked"
      count="labBlockNum"
      more="imgArrow4"
      empty="labNoBlockTip"
      text="黑名单是空的，天下太平。"
      cell="RTHYHei"
    />
    <People
      box="boxApplicants"
      list="listApp"
      count="labAppNum"
      more="imgArrow2"
      empty="labNoAppTip"
      text="没有新的好友申请。"
      cell="RTHYApCell"
      rows={<JadeButton name="btnRefuse" x={392} y={14} width={122} height={64} label="拒绝" />}
    >
      <Foot
        jade={{ var: 'btnRefuse', label: '全部拒绝' }}
        gold={{ var: 'btnAgree', label: '全部同意' }}
      />
    </People>
  </Page>
);
