/** What is sold for money. */

interface Sale {
  id: number;
  /** What it costs. */
  units: number;
  /** What the player reads when he pays; otherwise its price. */
  name?: string;
  /** What sells it. */
  note: string;
}

/** A row of `recharge_cp` for goods that coloured diamonds can pay, too. */
export const forMoney = ({ id, units, name = `${units}元`, note }: Sale) => ({
  '编号|id': id,
  名称: name,
  '需要金额|needMoney': units,
  获得元宝: 0,
  首充赠送元宝: 0,
  对应活动id: 0,
  备注: note,
  付费类型: 1,
  渠道类型: 1,
  可彩钻购买: 1,
});
