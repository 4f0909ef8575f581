import { localize } from '@tovu/i18n';
import { CONDITION_LOOKUP_SORT_FIELD } from '../../../services/advancedFilter/AdvancedFilterService';
import type { LookupTableSettings } from '../../lookups/lookupTable';
import './texts';

interface ConditionLookup {
  endpointPath: string;
  /** Which list the user searches, if the endpoint has several, such as company types and statuses. */
  type?: string;
  /** The key of the text that is the popup's title. */
  title: string;
}

const STATUSES = 'product-statuses';

/** The service's lists in which the values of conditions are searched, by type code. */
export const conditionLookups: Record<string, ConditionLookup> = {
  AvailableFunctionality: {
    endpointPath: 'trackable-features',
    type: 'Available Functionality',
    title: 'settings.availableFunctionalitiesLookupTitle',
  },
  CompanyType: { endpointPath: STATUSES, type: '1', title: 'core.browseAndSelectCompanyType' },
  CompanyPayrollStatus: {
    endpointPath: STATUSES,
    type: '2',
    title: 'core.browseAndSelectPRStatus',
  },
  CompanyTLMStatus: { endpointPath: STATUSES, type: '2', title: 'core.browseAndSelectTLMStatus' },
  CompanyHRStatus: { endpointPath: STATUSES, type: '2', title: 'core.browseAndSelectHRStatus' },
  CompanySubsystems: {
    endpointPath: 'trackable-features',
    title: 'core.browseAndSelectSubSystems',
  },
  CompanyRelationshipType: {
    endpointPath: 'relationship-types',
    title: 'core.browseAndSelectRelationshipType',
  },
  CompanyRelationshipTypeGeneral: {
    endpointPath: 'relationship-types',
    title: 'core.browseAndSelectRelationshipType',
  },
  CompanyCountries: { endpointPath: 'countries', title: 'settings.countriesTitle' },
  CompanyLanguage: { endpointPath: 'languages', title: 'core.browseAndSelectLanguage' },
  AccountResponsibilities: {
    endpointPath: 'responsibilities',
    title: 'settings.personaTypeLookupTitle',
  },
};

export const CONDITION_LOOKUP_TABLE_SETTINGS: LookupTableSettings = {
  columns: [
    {
      name: CONDITION_LOOKUP_SORT_FIELD,
      get label() {
        return localize('core.name');
      },
      isSortable: true,
    },
  ],
  rowKey: 'id',
  highlightColumns: [CONDITION_LOOKUP_SORT_FIELD],
};
