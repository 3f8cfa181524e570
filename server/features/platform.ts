/**
 * The publisher's services: launch arguments, server list, login signatures, text checks and
 * notices.
 */

import { createHash, createHmac, randomBytes, randomInt } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { BootStartorDefine } from '#enmu/startor';
import { StrUtils } from '#utils/StrUtils';
import { accountOf, MAX_ACCOUNT_NAME, role, rolesOf } from '../core/accounts';
import { applySourceMaps } from '../core/applySourceMaps';
import { zones } from '../core/zones';
import { type Feature, ofWorld, type WebRequest, type World } from '../feature';
import { openIdOf } from './testAccounts';

/** Cookie with the browser's own account, which it plays when the address names none. */
const ACCOUNT = 'gameAccount';

/** Not part of addresses. */
const defaultPorts: Record<string, number> = { 'http:': 80, 'https:': 443 };

/** Stored, so that open pages stay valid when the server restarts. */
const secret = ofWorld('signatures', { key: '' });

function sign(world: World, ...values: unknown[]): string {
  const kept = secret(world);
  kept.key ||= randomBytes(32).toString('hex');
  return createHmac('sha256', kept.key).update(JSON.stringify(values)).digest('hex');
}

/** Launch arguments that log in an account. */
function loginOf(world: World, account: string): string {
  const time = String(Date.now());
  return `?${new URLSearchParams({ account, time, sign: sign(world, account, time) })}`;
}

/** A name for whoever opens the game for the first time. */
function newAccount(world: World): string {
  const name = `player${randomInt(1_000_000)}`;
  return accountOf(world, name) ? newAccount(world) : name;
}

const hasRole = (world: World, account: string) =>
  rolesOf(world, accountOf(world, account)).length > 0;

/**
 * Files that identify a published build, because they change with each one. Those in `build/` change
 * while the next one is still in the making.
 */
const BUILD_FILES = ['dist/index.html', 'dist/resCfg/resCfg'];

/** The build that is currently served, as a number of five digits. */
function buildNow(): number {
  const hash = createHash('sha1');
  for (const file of BUILD_FILES.filter(existsSync)) hash.update(readFileSync(file));
  return 10_000 + (hash.digest().readUInt32LE() % 90_000);
}

/** Returns the client's version, or a different one to pages that were opened before an update. */
function versionFor({ fields: { build } }: WebRequest): string {
  const now = buildNow();
  const isOld = build !== undefined && Number(build) !== now;
  return String(isOld ? now : BootStartorDefine.s_CVer);
}

/**
 * Launch arguments of the client. The address can add some, as in "/gameArgs?debug=true", but can't
 * replace the addresses of services. The page takes `account` into its own address.
 */
function launch({ fields, site, cookies, setCookie }: WebRequest, world: World): object {
  // A longer name, which any link may have brought, could never log in.
  const own = cookies.get(ACCOUNT)?.slice(0, MAX_ACCOUNT_NAME);
  const account = fields.account || own || newAccount(world);
  // Players rarely know the name of their own account, so a friend's address must not replace it.
  setCookie(ACCOUNT, own && hasRole(world, own) ? own : account);
  const platform = `${site}platform`;
  const test = `${site}test`;
  return {
    cver: BootStartorDefine.BoostOption_Google,
    recharge: 'true',
    ...fields,
    build: buildNow(),
    account,
    urlVal: loginOf(world, account),
    hasRole: String(hasRole(world, account)),
    cp_pfAPIHost: platform,
    statisticsURL: `${platform}/statistics`,
    errorLogURL: `${platform}/error`,
    noticeUrl: `${platform}/notices`,
    commentURL: `${platform}/comments`,
    vipServiceUrl: `${platform}/vipService`,
    serviceUrl: `${platform}/service.txt`,
    contact: '客服：运行这个服务器的人',
    privacyUrl: `${platform}/privacy.txt`,
    loginCheckUrl: `${platform}/checkLogin`,
    vfRecordUserUrl: `${platform}/sign`,
    forbidStrUrl: `${platform}/checkText`,
    subscribeMsgUrl: `${platform}/subscribe`,
    getCaiZuanUrl: `${platform}/vouchers`,
    rechargeUrl: `${platform}/order`,
    testPayUrl: `${platform}/payWithVouchers`,
    testAPIPath: test,
  };
}

/** Whether a request comes from the account that it names, which its login signature proves. */
export const isFromAccount = (
  { openId, timestamp, sign: shown }: WebRequest['fields'],
  world: World,
) => shown === sign(world, openId, String(timestamp));

/**
 * Lists the servers with the account's roles, the last one played first. The client enters the first
 * one, so a server that the player has only looked at must not come before these.
 */
function listServers({ fields, site }: WebRequest, world: World) {
  const account = accountOf(world, fields.account);
  const roles = rolesOf(world, account).map(role);
  const order = [...roles.map(({ zone }) => zone), account?.zone];
  const place = (id: number) => (order.indexOf(id) + 1 || Number.POSITIVE_INFINITY) - 1;
  const { hostname: server, port: named, protocol } = new URL(site);
  const port = Number(named) || defaultPorts[protocol];
  const ports = { loginPort: port, gamePort2: port };
  return zones
    .map((zone) => {
      const mine = roles.find((one) => one.zone === zone.id);
      return { ...zone, server, ...ports, role: mine && briefly(mine) };
    })
    .sort((one, other) =>
      place(one.id) === place(other.id) ? 0 : place(one.id) - place(other.id),
    );
}

const briefly = ({ name, level, sex }: ReturnType<typeof role>) => ({ name, level, sex });

const agreements: Record<string, string> = {
  '《用户协议》':
    '本游戏只由运行它的电脑提供，供能访问那里的玩家体验。请合理安排游戏时间，与伙伴友好相处。',
  '《隐私政策》': '您的账号和角色只保存在运行本游戏的电脑上，不会发送到任何其他地方。',
};

/** Shown to players who have paid something. */
const vipService = {
  historyRmb: 100,
  lv: 10,
  img: 'ui/kefu/img_service.png',
  content:
    '尊敬的贵宾，感谢您一路同行！专属客服云裳随时为您答疑解惑，新活动和专属礼包也会第一时间告诉您。||专属客服为你服务',
};

export const feature: Feature = {
  web: {
    'GET /gameArgs': launch,
    // The player has switched to another account.
    'POST /gameArgs': ({ fields, setCookie }) => setCookie(ACCOUNT, fields.account),
    'GET /platform/serverlist.php': (request, world) => ({
      channel: 'local',
      data: listServers(request, world),
    }),
    'POST /platform/serverlist.php': ({ fields }, world) => {
      const account = accountOf(world, fields.account);
      if (account) account.zone = Number(fields.id);
    },
    'GET /platform/getVer.php': versionFor,
    'GET /platform/loginParam.php': ({ fields }, world) =>
      loginOf(world, openIdOf(world, fields.account ?? fields.username)),
    // The client adds the "?" itself.
    'GET /test/melDaAPI/getParam.php': ({ fields }, world) =>
      loginOf(world, fields.username).slice(1),
    'GET /platform/notices': () => [
      { type: '欢迎', content: '欢迎来到仙城！召集伙伴，踏上你的冒险之旅吧。' },
    ],
    'GET /platform/vipService': () => ({ errCode: 0, data: vipService }),
    'GET /platform/service.txt': () => agreements['《用户协议》'],
    'GET /platform/privacy.txt': () => agreements['《隐私政策》'],
    'POST /platform/getInfo/Agreement.php': ({ fields }) =>
      agreements[fields.type] ?? Object.values(agreements).join('\n'),
    'POST /platform/SendRoleInfo.php': () => '',

    'POST /platform/checkLogin': ({ fields }, world) => ({
      code: isFromAccount(fields, world) ? 0 : 1,
    }),
    'POST /platform/sign': ({ fields }, world) => sign(world, fields),
    'POST /platform/checkText': ({ fields: { sign: signature, ...record } }, world) => {
      const isGood = signature === sign(world, record) && !StrUtils.StrBanned(record.content);
      return { code: 200, data: { status: isGood ? 1 : 0, content: record.content } };
    },
    'POST /platform/subscribe': ({ fields: { sign: signature, ...record } }, world) => ({
      code: signature === sign(world, record) ? 200 : 403,
    }),

    'GET /platform/statistics': () => '',
    'GET /platform/error': ({ fields, site }) => {
      const told = applySourceMaps([`${fields.errorInfo}`], site);
      told.then(([error]) => console.warn('client:', JSON.stringify(error))).catch(console.error);
      return '';
    },
  },
};
