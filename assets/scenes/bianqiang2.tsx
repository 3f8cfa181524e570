/** Where each resource comes from. */

import { Fold, Folds, JadeButton, LessonPage, Row, Text, Thing } from '#pieces';

/**
 * Lists the resources as folds: the head shows the thing with its name, and the list inside
 * repeats Way for each place it comes from. In Way the outer scaleButton takes the press, while
 * the JadeButton within has the mouse turned off and serves as its picture. The area to press is
 * thus 223 by 72 instead of 124 by 58.
 */
const Way = () => (
  <box runtime="render.helper.ResWayCell" width={670} height={72}>
    <Row kind="pale" width={670} height={72} />
    <Text name="labDesc" x={24} height={72} valign="middle" fontSize={26} color="#4e2a26" />
    <Text name="lock" right={70} height={72} valign="middle" fontSize={23} color="#a02030" />
    <image name="padlock" skin="ui/baseImg/img_suo.png" right={20} y={17} width={38} height={38} />
    <scaleButton name="btnGo" x={447} width={223} height={72}>
      <JadeButton label="前往" x={85} y={7} width={124} height={58} mouseEnabled={false} />
    </scaleButton>
  </box>
);

/**
 * The height of 72 holds a single Way; three would take 3 × 72 + 2 × 7 = 230.
 */
export default (
  <LessonPage>
    <Folds area="pCont" column="boxCont" row="listIns">
      <Fold
        runtime="render.helper.HResBox"
        head={90}
        title={
          <>
            <Thing name="item" size={70} x={20} y={10} />
            <hBox name="words" x={108} height={90} space={10} align="middle">
              <Text name="name" fontSize={31} bold color="#4e2a26" />
              <Text name="brief" fontSize={22} color="#7a5140" />
            </hBox>
          </>
        }
      >
        <list name="ways" x={16} width={670} height={72} spaceY={7} selectEnable={false}>
          <Way />
        </list>
      </Fold>
    </Folds>
  </LessonPage>
);
