/** The expedition: pillars in the mist, row above row. Of each row one place is chosen. */

import { BrushText, fullScreen, Page, PaleText } from '#pieces';
import { tagFor } from '#scene/tagFor';

/**
 * Draws a tall way of pillars as a list within a list: the outer one holds rows and each row holds
 * its places. Row and Place are tags tied to the runtime classes named here, which makes those
 * names part of the contract. Both lists and the rows let touches through where they are empty,
 * while a place takes them. The trail and the figure are drawn over the pillars in boxes of their
 * own, and title and time lie over everything that moves.
 */
const Row = tagFor('render.runtime.yuanzheng.RTYZLvCell', 'box');
/**
 * One place is 200 by 250, as high as its row, and its figure stands at x 100, the middle.
 */
const Place = tagFor('render.runtime.yuanzheng.RTYZStage', 'box');

/**
 * Ties a box to all four sides of its parent, so that it follows any height of screen.
 */
const all = { left: 0, right: 0, top: 0, bottom: 0 };
/**
 * Height of one picture of the way, and so also the step from one to the next.
 */
const PICTURE = 1000;

/**
 * The three pictures lie at 0, 1000 and 2000 and join without a gap into 3000 of way, inside the
 * same box as the list, so that moving imgbg moves both. The trail and the figure come after the
 * list to be drawn above it and take no touches, or they would keep them from the places beneath.
 * The silk runs down both edges: 728 + 22 = 750.
 */
export default (
  <Page
    purse={18}
    scene={
      <box {...all}>
        <image skin="ui/yuanzheng/way.jpg" {...all} />
      </box>
    }
    tools={[
      { var: 'btnHeroList', sign: 'hero', text: '伙伴' },
      { var: 'btnRevive', sign: 'revive', text: '复活' },
      { var: 'btnSkills', sign: 'pouch', text: '锦囊', dot: 'imgTipSelect' },
      { var: 'Tips', sign: 'rules', text: '规则' },
    ]}
  >
    <box var="boxStages" {...all}>
      <box var="imgbg" width={750} height={fullScreen.height} mouseEnabled>
        {[0, 1, 2].map((at) => (
          <image skin="ui/yuanzheng/way.jpg" y={at * PICTURE} width={750} height={PICTURE} />
        ))}
        <list
          var="listStages"
          width={750}
          height={fullScreen.height}
          repeatX={1}
          selectEnable={false}
          mouseThrough
        >
          <Row width={750} height={250} mouseThrough>
            <list name="listStages" height={250} repeatY={1} selectEnable={false} mouseThrough>
              <Place width={200} height={250} mouseEnabled>
                <image name="pillar" skin="ui/yuanzheng/pillar.png" y={128} />
                <image name="thing" x={5} />
                <box name="model" x={100} y={160} />
                <image name="board" skin="ui/yuanzheng/board.png" x={15} y={180} />
                <PaleText
                  name="labBoard"
                  x={15}
                  y={180}
                  width={170}
                  height={42}
                  align="center"
                  valign="middle"
                  fontSize={24}
                  bold
                />
                <image
                  name="tick"
                  skin="ui/baseImg/had.png"
                  x={150}
                  y={136}
                  width={38}
                  height={38}
                />
              </Place>
            </list>
          </Row>
        </list>
        <box var="boxTrail" mouseEnabled={false} />
        <box var="boxModel" mouseEnabled={false} />
      </box>
    </box>
    {[0, 728].map((x) => (
      <image skin="ui/yuanzheng/silk.png" x={x} top={0} bottom={0} width={22} />
    ))}
    <BrushText
      var="labFloor"
      x={40}
      y={112}
      height={80}
      valign="middle"
      fontSize={62}
      color="#ffe59e"
      stroke={12}
    />
    <box x={396} y={121} width={320} height={46} mouseEnabled={false}>
      <image skin="ui/baseImg/time.png" width={320} height={46} />
      <html var="labResetCD" y={9} width={320} align="center" fontSize={22} />
    </box>
  </Page>
);
