/** Goods sold for real money. */

interface Sale {
  id: number;
  /** Price. */
  units: number;
  /** Shown at the payment; the price by default. */
  name?: string;
  /** The feature that sells it. */
  note: string;
}

/** A row of `recharge_cp` for goods that can also be bought with coloured diamonds. */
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
