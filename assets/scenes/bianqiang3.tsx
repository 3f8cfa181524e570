/** What everybody asks. */

import { Fold, Folds, LessonPage, RichText, ROW_WIDTH, Text } from '#pieces';

/**
 * Shows each question in a fold's head of 64 pixels and its answer in the part inside. The
 * divider's y of -4 lifts it just above that part's origin, and the answer keeps 28 pixels free on
 * both sides, hence ROW_WIDTH - 56.
 */
export default (
  <LessonPage>
    <Folds area="pCont" column="boxCont" row="listIns" space={16}>
      <Fold
        runtime="render.helper.HQustBox"
        head={64}
        title={
          <>
            <image name="sign" skin="ui/helper/question.png" x={22} y={10} />
            <Text
              name="desc"
              x={76}
              width={540}
              height={64}
              valign="middle"
              fontSize={27}
              bold
              color="#4e2a26"
            />
          </>
        }
      >
        <image skin="ui/baseImg/divider.png" x={22} y={-4} width={ROW_WIDTH - 44} />
        <RichText name="ans" x={28} y={16} width={ROW_WIDTH - 56} lineHeight={30} leading={0} />
      </Fold>
    </Folds>
  </LessonPage>
);
