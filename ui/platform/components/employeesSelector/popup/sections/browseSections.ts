import type { SelectorRowType } from '../../../../services/selectorLists/selectorTypes';
import type { ReportRowSelectionSettings } from '../../../lookupsReportBased/common/reportContract';
import type { WorkingSelection } from '../selection/SelectionDraft';
import '../texts';

/** Limits which employees are listed. */
export interface EmployeesScope {
  /** The id of the only employer whose employees are listed. */
  availableAccountsEin?: string | number;
  isPrimaryAccountOnly?: boolean;
}

interface BrowseSettings {
  /** The text key for the title of a section in the popup for selecting employees, such as "Employees". */
  title: string;
  /** The kind of entries that the section lists, such as employees or groups. */
  entityType: SelectorRowType;
  reportURI: string;
  getParams?: (selection: WorkingSelection, scope: EmployeesScope) => Record<string, unknown>;
  rowKeyType?: ReportRowSelectionSettings['rowKeyType'];
}

export type BrowseSectionId =
  'ACCOUNTS' | 'LISTS' | 'GROUPS' | 'PROFILES' | 'SERVICE_ACCOUNTS' | 'OAUTH_ACCOUNTS';
/** The sections of the employee selector's popup. */
export type SelectorSection = BrowseSectionId | 'ADVANCED_FILTER' | 'SELECTION_SUMMARY';

const withoutIncluded = () => ({ EmployeeSelectorInclusionType: 'exclude' });

/** The sections in which the user finds employees, groups and the like. Each shows a report. */
export const browseSections: Record<BrowseSectionId, BrowseSettings> = {
  ACCOUNTS: {
    title: 'core.employees',
    entityType: 'employees',
    reportURI: 'company/selectors/EmployeeList_Missing',
    getParams: ({ or_self, can_see_all_users }, scope) => ({
      OrSelf: or_self,
      CanSeeAllUsers: can_see_all_users,
      CompanyEINId: scope.availableAccountsEin,
      // The parameter is either true or missing, never false.
      IsPrimaryAccountOnly: scope.isPrimaryAccountOnly || undefined,
    }),
  },
  LISTS: {
    title: 'core.employeesSelectorSavedLists',
    entityType: 'lists',
    reportURI: 'company/selectors/SavedEmployeeLists',
    getParams: withoutIncluded,
  },
  GROUPS: {
    title: 'core.employeesSelectorCompanyGroups',
    entityType: 'groups',
    reportURI: 'company/selectors/AccountGroups',
    rowKeyType: 'string',
  },
  PROFILES: {
    title: 'core.employeesSelectorCompanyProfiles',
    entityType: 'profiles',
    reportURI: 'company/selectors/CompanyProfiles',
    getParams: withoutIncluded,
    rowKeyType: 'string',
  },
  SERVICE_ACCOUNTS: {
    title: 'core.serviceAccounts',
    entityType: 'serviceaccounts',
    reportURI: 'company/selectors/ServiceAccountList_Missing',
  },
  OAUTH_ACCOUNTS: {
    title: 'core.oauthAccounts',
    entityType: 'oauthapplications',
    reportURI: 'company/selectors/OAuthAccountList_Missing',
  },
};

export const isBrowseSection = (id: SelectorSection): id is BrowseSectionId =>
  Object.hasOwn(browseSections, id);
