/** Partners who go well together. */

import { Fold, Folds, HeroHead, LessonPage, RichText, ROW_WIDTH, Text } from '#pieces';

/**
 * The heads begin at 64 and end at 160, just above the 168 given to the fold. Five of them with
 * their gaps take 544 of the 560 pixels; a sixth would not fit whole.
 */
const SIZE = 96;

/**
 * The fold is the pattern of a repeated row, so its parts have names, not fields.
 */
export default (
  <LessonPage more="imgNext">
    <Folds area="pPanel" column="vBox" row="listRecomm">
      <Fold
        runtime="render.runtime.summon.CardRecommBox"
        head={212}
        from={168}
        title={
          <>
            <Text name="name" x={24} y={16} fontSize={30} bold color="#4e2a26" />
            <list
              name="heroes"
              x={24}
              y={64}
              width={560}
              height={SIZE}
              repeatY={1}
              spaceX={16}
              selectEnable={false}
            >
              <HeroHead runtime="render.runtime.summon.CardRecommBoxGrid" size={SIZE} />
            </list>
          </>
        }
      >
        <RichText name="desc" x={24} width={ROW_WIDTH - 48} lineHeight={32} leading={0} />
      </Fold>
    </Folds>
  </LessonPage>
);
