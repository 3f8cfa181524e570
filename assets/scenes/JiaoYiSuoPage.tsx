/** Turns to a page of the auction house. */

import { Field, GoldButton, Text, Window } from '#pieces';

/**
 * Takes a page number of up to four digits, so 9999 at most, beside a label for the pages. The
 * field knows no upper page; that bound belongs to whoever reads it on BtnSure.
 */
export default (
  <view width={690} height={248} centerX={0} centerY={0}>
    <Window width={690} height={248} title="翻到第几页" cross />
    <Field
      var="inputPage"
      x={44}
      y={112}
      width={270}
      align="center"
      restrict="0-9"
      type="number"
      maxChars={4}
      fontSize={30}
      bold
    />
    <Text var="labPages" x={330} y={112} width={110} height={66} valign="middle" color="#7a5140" />
    <GoldButton var="BtnSure" label="确定" x={446} y={106} width={200} height={80} />
  </view>
);
