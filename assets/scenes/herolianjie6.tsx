/** Celebrates that a hero has broken a limit, with the skill that this brings. */

import { Celebration, grow, Row, riseLater } from '#pieces';

export default (
  <Celebration title="突破成功">
    <box x={375} y={350} ani1={grow}>
      <image var="skillIcon" x={-90} y={-90} width={180} height={180} />
    </box>
    <box x={95} y={600} width={560} height={150} ani1={riseLater(600, 10)}>
      <Row width={560} height={150} />
      <html
        var="SkillHtml"
        x={40}
        y={34}
        width={480}
        fontSize={26}
        color="#5c3b38"
        align="center"
        leading={12}
      />
    </box>
  </Celebration>
);
