/*
 * Renders a lookup whose type of profile is chosen by a prop while the program runs. The component
 * gets the lookup for its type, which is built once from the type's settings and then kept in a
 * map for the whole module, so fields with equal types share one component and one data provider.
 * The popup loads the type's report, while suggestions are searched at the type's own address.
 */
import { localize } from '@tovu/i18n';
import type { ComponentProps } from 'react';
import { ReportLookupDataProvider } from '../common/ReportLookupDataProvider';
import { SingleSelectReportLookup } from '../singleSelect/SingleSelectReportLookup';
import { withSingleSelectLookupSettings } from '../singleSelect/withSingleSelectLookupSettings';
import { findSuggestions } from './findSuggestions';
import {
  PROFILE_LOOKUP_FIELDS,
  PROFILE_LOOKUP_TYPES,
  type ProfileLookupType,
} from './profileLookupTypes';
import './texts';

type Lookup = ReturnType<typeof createLookup>;

/** A lookup for a profile of the given type, which may change. Unknown types render nothing. */
export function ProfileSingleSelectLookup({
  type,
  ...props
}: ComponentProps<Lookup> & { type: string }) {
  const Lookup = getLookup(type);
  return Lookup && <Lookup key={type} {...props} />;
}
ProfileSingleSelectLookup.displayName = 'ProfileSingleSelectLookup';

const lookups = new Map<string, Lookup>();

/** Returns the same component for each type: a new one would lose the field's focus and its text. */
function getLookup(type: string) {
  const types: Record<string, ProfileLookupType> = PROFILE_LOOKUP_TYPES;
  // Own keys only, so that a type such as "toString" gives null and not a function inherited from
  // Object.prototype.
  const settings = Object.hasOwn(types, type) ? types[type] : undefined;
  if (!settings) return null;
  const lookup = lookups.get(type) ?? createLookup(settings);
  lookups.set(type, lookup);
  return lookup;
}

function createLookup(type: ProfileLookupType) {
  return withSingleSelectLookupSettings({
    dataProvider: new ReportLookupDataProvider({
      report: type.reportURI,
      filterParam: {},
      async loadSuggestions({ inputValue }) {
        // Path and parameters are computed at each search because they can depend on the user. The
        // transformer then gives records the field names set below: for unions, { id: 7, name: 'A'
        // } becomes { id: 7, display_name: 'A' }.
        const found = await findSuggestions(type.path(), { q: inputValue, ...type.params?.() });
        return { ...found, data: type.optionsTransformer(found.data) };
      },
    }),
    valuePropertyName: PROFILE_LOOKUP_FIELDS.ID,
    namePropertyName: PROFILE_LOOKUP_FIELDS.DISPLAY_NAME,
    get placeholder() {
      return localize('core.choosePlaceholder');
    },
    get popupTitle() {
      return type.title;
    },
  })(SingleSelectReportLookup);
}
