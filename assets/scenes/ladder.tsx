/**
 * The ladder: oneself on the stair, those whom one may challenge before one, and the best on the
 * paper below.
 */

import { Foot, GoldText, Low, MoreBelow, Page, PaleText, RankRow, Scene, TimeText } from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Puts the player's own standing and five opponents into a stair scene, with a scrolling ranking
 * on the sheet under it and the fight buttons at the foot. The opponents are copies of one plate
 * told apart by number, each driven by the runtime class named here. Their inner parts carry a
 * name instead of a var, since five copies could not share one field of the view.
 */
const RTKFJJTarInfo = tagFor('render.runtime.kfjj.RTKFJJTarInfo', 'box');

/**
 * Feet are at 772 and the ranking starts at 800, both counted from here. boxOwn has its 772
 * written out, so it must be moved by hand when this changes.
 */
const EDGE = 792;
const PLATE = { width: 300, height: 86 };

/**
 * Even numbers stand left and odd ones right, 91 apart in height: 0 is at (18, 246), 1 at (432,
 * 337), 4 at (18, 610). A plate is 86 high, so 5 remain between neighbouring heights.
 */
const Target = ({ at }: { at: number }) => (
  <RTKFJJTarInfo
    var={`target${at}`}
    x={at % 2 ? 432 : 18}
    y={246 + at * 91}
    {...PLATE}
    mouseEnabled
  >
    <image name="ground" skin="ui/baseImg/dark.png" {...PLATE} />
    <image name="head" x={10} y={8} width={68} height={68} />
    <PaleText name="name" x={88} y={12} width={204} fontSize={24} bold />
    <GoldText name="might" x={88} y={48} fontSize={23} />
    <PaleText name="rank" width={286} y={48} align="right" fontSize={23} bold />
  </RTKFJJTarInfo>
);

/**
 * The hBox sets score and title behind the rank, so a rank with more digits pushes them to the
 * right instead of running into them.
 */
export default (
  <Page
    purse={14}
    scene={
      <Scene
        skin="ui/bgs/ladder.jpg"
        edge={EDGE}
        sinks
        feet={EDGE - 20}
        hung={
          <>
            <PaleText text="我的名次" x={26} y={112} fontSize={24} />
            <hBox x={26} y={138} height={68} space={14} align="bottom">
              <GoldText var="labMyRank" fontSize={56} />
              <PaleText var="labMyScore" height={42} fontSize={25} />
              <PaleText var="labTitle" height={42} fontSize={25} color="#ffe59e" />
            </hBox>
            <PaleText text="本期剩余" right={26} y={112} align="right" fontSize={24} />
            <TimeText
              var="labTime"
              right={26}
              y={144}
              align="right"
              fontSize={34}
              color="#fff3c8"
              color1="#fff3c8"
              bold
            />
          </>
        }
      >
        <box var="boxOwn" x={510} y={772} mouseEnabled={false} />
        {[0, 1, 2, 3, 4].map((at) => (
          <Target at={at} />
        ))}
      </Scene>
    }
    tools={[
      { var: 'btnPalace', text: '三甲', sign: 'palace', dot: 'imgTipPalace' },
      { var: 'btnReport', text: '战报', sign: 'record', dot: 'imgTipReport' },
      { var: 'btnRank', text: '排行', sign: 'rank' },
      { var: 'btnShop', text: '商店', sign: 'shop' },
      { var: 'btnIntro', text: '规则', sign: 'rules' },
    ]}
  >
    <Low>
      <list
        var="listRank"
        x={24}
        y={EDGE + 8}
        width={702}
        height={286}
        repeatX={1}
        spaceY={6}
        vScrollBarSkin=""
      >
        <RankRow />
      </list>
      <MoreBelow bottom={250} />
    </Low>
    <Foot
      tries="boxTries"
      jade={{ var: 'btnRefresh', label: '换一批' }}
      gold={{ var: 'btnQuick', label: '快速挑战' }}
    />
  </Page>
);
