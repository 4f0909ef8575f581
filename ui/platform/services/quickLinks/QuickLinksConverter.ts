import { readRecords } from '../../core/collections/readRecords';

type Id = string | number;

/** A link to a page, as the service sends it. */
export interface LinkRecord {
  display_name?: string;
  page_title?: string;
  /** The name of the linked page, such as "EMPLOYEE_PROFILE", also in the classic site around the client. */
  type?: string;
  /** A route of the client, beginning with "/". */
  spa_href?: string | null;
  /** The address of a page of the classic site. If `onclick` contains a script, the script runs instead. */
  href?: string | null;
  onclick?: string | null;
  /** The links in a group of links. Missing for a single link. */
  children?: LinkRecord[] | null;
}

export interface ActionRecord {
  /** The type in upper case, such as "LOGIN_AS_EMPLOYEE". Quick actions without a type are left out. */
  type?: string | null;
  [field: string]: unknown;
}

export interface EmployeeLinksRecord {
  quick_links?: LinkRecord[] | null;
  quick_actions?: ActionRecord[] | null;
  quick_orvantis_actions?: ActionRecord[] | null;
}

export interface AccountRecord {
  account_id: Id;
  abbr?: string;
  display_name?: string;
  employee_id?: string;
  ein?: { id?: Id; display_name?: string } | null;
  default_job?: { id?: Id; display_name?: string } | null;
  _links?: { photo_href?: string; [link: string]: unknown } | null;
}

export interface QuickLink {
  label?: string;
  type?: string;
  /** A route of the client, without "/" at its beginning. Empty for pages of the classic site alone. */
  spaHref: string;
  classicHref?: string | null;
  classicOnClick?: string | null;
  pageTitle?: string;
  /** Only groups of links have `isExpanded` and `children`. */
  isExpanded?: boolean;
  children?: QuickLink[];
}

export interface QuickAction {
  /** The quick action's type in lower case, such as "login-as-employee". */
  type: string;
  [field: string]: unknown;
}

export interface QuickLinksAccount {
  accountId: Id;
  abbr?: string;
  displayName?: string;
  employeeId?: string;
  ein: { id?: Id; display_name?: string };
  defaultJob: { id?: Id; displayName?: string };
  _links: { photoHref?: string; [link: string]: unknown };
}

export interface AccountQuickLinks {
  quickLinks: QuickLink[];
  quickActions: QuickAction[];
  quickOrvantisActions: QuickAction[];
  account: QuickLinksAccount;
}

export const trimSpaHref = (href?: string | null) => (href ?? '').slice(1);

/** Converts the service's records of quick links, quick actions and accounts. */
export const QuickLinksConverter = {
  accountQuickLinks([links, account]: [EmployeeLinksRecord, AccountRecord]): AccountQuickLinks {
    const { transformQuickLinks, transformQuickActions, transformAccount } = QuickLinksConverter;
    return {
      quickLinks: transformQuickLinks(links.quick_links),
      quickActions: transformQuickActions(links.quick_actions),
      quickOrvantisActions: transformQuickActions(links.quick_orvantis_actions),
      account: transformAccount(account),
    };
  },

  quickLinks: (links?: LinkRecord[] | null) => ({
    quickLinks: QuickLinksConverter.transformQuickLinks(links),
  }),

  transformQuickLinks: (links?: LinkRecord[] | null): QuickLink[] =>
    readRecords(links).map(({ page_title, children, ...link }) => ({
      ...toLink(link),
      pageTitle: page_title,
      ...(children && { isExpanded: false, children: readRecords(children).map(toLink) }),
    })),

  transformQuickActions: (actions?: ActionRecord[] | null): QuickAction[] =>
    readRecords(actions).flatMap((action) => {
      if (action.type) return [{ ...action, type: action.type.toLowerCase().replaceAll('_', '-') }];
      console.error('The service sent a quick action without a type.', action);
      return [];
    }),

  transformAccount: ({
    account_id,
    abbr,
    display_name,
    employee_id,
    ein,
    default_job,
    _links,
  }: AccountRecord): QuickLinksAccount => ({
    accountId: account_id,
    abbr,
    displayName: display_name,
    employeeId: employee_id,
    ein: ein ?? {},
    defaultJob: { id: default_job?.id, displayName: default_job?.display_name },
    _links: { ..._links, photoHref: _links?.photo_href },
  }),
};

const toLink = ({ display_name, type, spa_href, href, onclick }: LinkRecord): QuickLink => ({
  label: display_name,
  type,
  spaHref: trimSpaHref(spa_href),
  classicHref: href,
  classicOnClick: onclick,
});
