/** The fights of the campaign's later stages. */

import { chapters, stagesOf } from '../../balance/chapters';

export default chapters.flatMap((chapter) =>
  stagesOf(chapter).map(({ insID, name }) => ({
    副本id: insID,
    地图id: insID,
    最大回合: 15,
    活动地图类型: 1,
    地图音乐: 'fight',
    副本名称: name,
    地图资源: chapter.ground,
    结算类型: 1,
    是否加载: 0,
  })),
);
