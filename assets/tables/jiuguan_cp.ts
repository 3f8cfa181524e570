/** Who sits in the taverns on the expedition's way: one of each job. */

export default [0, 1, 2, 3].map((job) => ({ 主键: job + 1, 英雄职业: job, 英雄星级: 5 }));
