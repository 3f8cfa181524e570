export default (
  <view width={640} height={460}>
    <image skin="ui/baseImg/window.png" width={640} height={460} var="imgBg" />
    <label text="xx" align="center" x={10} ani1={{ x: { 0: 1, 5: [10, 'backOut'] } }} />
    <scaleButton label="确定" skin="ui/baseImg/sbtn_yellow.png" />
    <script runtime="x" _effID="11020" />
  </view>
);
