/** The line-up editor for the tea party, which starts the fight after saving. */

import { create, mainTimer } from '#engine';
import { GlobalID } from '#enmu/GlobalID';
import { GetLB } from '#logic/tables/CmnTable';
import { isSaved, MgrFormation } from '../card/MgrFormation';
import { RoleBase } from '../role/RoleBase';
import { TipBeautyBoss } from './TipBeautyBoss';

const HOST = 1107;
const FIGHT = 201139;
/** Height of the boss in px, which fits below the assist slots. */
const HOST_HEIGHT = 96;

export class MgrGirlFormation extends MgrFormation {
  override readonly saveText = FIGHT;
  private host: RoleBase | undefined;

  override Opened() {
    super.Opened();
    const { tabType, BeautyModel } = this.uiView!;
    for (const name of ['item1', 'item2']) tabType.getChildByName(name)!.visible = false;
    const model = GetLB('guaiwu_cp').getDetail(GlobalID.getVal(HOST))!.uiModel;
    this.host = BeautyModel.addChild(create(RoleBase, { arModels: [model] }));
    this.host.clock = mainTimer;
    this.host.tall = HOST_HEIGHT;
    this.host.changeDir(1);
  }
  override Closed() {
    super.Closed();
    this.host?.destroy();
    this.host = undefined;
  }

  override OnSetFormationRet(_code: string, result: number) {
    if (this.isOpen && isSaved(result)) TipBeautyBoss.getMe().Challenge();
  }
}
