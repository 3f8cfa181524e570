/** In an event a hero becomes one of yin or yang. */

import { ExchangePage, PageName, PaleText, Purse, STRIP, TimeLeft } from '#pieces';

/**
 * Fills the common exchange page with its own picture, title, countdown, purse and words for an
 * empty list. The two signs come from the numbers 3 and 4, which make the skins zhenying3.png and
 * zhenying4.png.
 */
export default (
  <ExchangePage
    bar={false}
    skin="ui/bgs/yinyangPond.jpg"
    signs={[3, 4].map((at) => (
      <image skin={`ui/baseImg/zhenying${at}.png`} width={40} height={40} />
    ))}
    nobody="还没有可以置换的五星伙伴，先去许愿吧"
    welcome={
      <>
        <PageName var="labName" x={28} y={STRIP + 8} />
        <PaleText var="labDesc" x={32} y={206} width={380} />
      </>
    }
  >
    <TimeLeft var="labTickAct" x={42} y={0} />
    <Purse var="boxCost0" x={510} y={0} />
  </ExchangePage>
);
