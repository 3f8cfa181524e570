/** The values of an enumeration: `type QueryDefine = ValueOf<typeof QueryDefine>`. */
export type ValueOf<Enumeration> = Enumeration[keyof Enumeration];
