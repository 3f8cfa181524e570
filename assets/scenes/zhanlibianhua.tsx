/** The combat power as it rises. */

export default (
  <view width={750} height={90}>
    <image var="imgBg" skin="ui/baseImg/dark.png" y={6} width={600} height={78} />
    <image var="zhanlipic" skin="ui/baseImg/10002.png" x={160} y={22} width={48} height={48} />
    <bmpFontLabel var="labCurCP" font="gold" x={400} y={22} anchorX={1} />
    <box var="boxAddCP" x={430} y={18}>
      <image var="imgadd" skin="ui/baseImg/Sign1.png" />
      <bmpFontLabel var="labAddCP" font="green" x={44} y={4} />
    </box>
  </view>
);
