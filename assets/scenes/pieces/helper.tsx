/** The pages of the training ground: below its picture, above its bar. */

import type { Elements } from '#scene/elements';
import type { Child } from '#scene/jsx-runtime';
import { Row } from './frames';
import { ROW_WIDTH } from './rows';
import { MoreBelow } from './tips';

const HEIGHT = 956;
const fill = { left: 0, right: 0, top: 0, bottom: 0 };

/** A page; `more` is the field of the view for the arrow that shows while there is more below. */
export const LessonPage = ({ more, children }: { more?: string; children?: Child }) => (
  <view width={750} height={HEIGHT} {...fill}>
    <box width={750} centerX={0} top={0} bottom={0} mouseThrough>
      {children}
      <MoreBelow {...(more && { var: more })} bottom={-2} mouseEnabled={false} />
    </box>
  </view>
);

interface FoldsProps {
  /**
   * Fields of the view for the area that scrolls, for the column in it and for the list with the
   * row.
   */
  area: string;
  column: string;
  row: string;
  space?: number;
  children: Child;
}

/** A column of rows that unfold; the child is the row from which all are made. */
export const Folds = ({ area, column, row, space = 14, children }: FoldsProps) => (
  <>
    <panel var={area} x={24} top={24} bottom={8} width={ROW_WIDTH} vScrollBarSkin="">
      <vBox var={column} width={ROW_WIDTH} space={space} />
    </panel>
    <list var={row} visible={false} width={ROW_WIDTH} height={10}>
      {children}
    </list>
  </>
);

type BoxProps = Elements['box'];

interface FoldProps extends BoxProps {
  /** Its class, which derives from `FoldBox`. */
  runtime: string;
  /** Height of what is always seen; the whole of it can be tapped. */
  head: number;
  /** Where the rest begins, if some of it is always seen. */
  from?: number;
  /** What is seen then. */
  title: Child;
  children?: Child;
}

/** A row that unfolds. */
export const Fold = ({ head, from = head, title, children, ...props }: FoldProps) => (
  <box width={ROW_WIDTH} height={head} {...props}>
    <Row name="bg" width={ROW_WIDTH} height={head} />
    <box name="detail" width={ROW_WIDTH} height={head} mouseEnabled>
      {title}
      <image
        name="arrow"
        skin="ui/helper/unfold.png"
        x={ROW_WIDTH - 44}
        y={head / 2}
        anchorX={0.5}
        anchorY={0.5}
      />
    </box>
    <box name="cont" y={from} width={ROW_WIDTH} visible={false} mouseThrough>
      {children}
    </box>
  </box>
);
