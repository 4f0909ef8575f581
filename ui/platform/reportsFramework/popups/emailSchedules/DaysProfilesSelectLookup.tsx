/*
 * Lets the user pick a profile of rules for the days on which a schedule runs, and explains the
 * picked profile's rules in a tooltip. The lookup kind connects the generic lookup to
 * `DaysProfilesService`: it searches, narrows the rows and turns a picked row into the value. That
 * value goes to `onChange` and comes back as `daysProfile`, from which the tooltip is built
 * without another request.
 */
import { localize } from '@tovu/i18n';
import { SimpleLink } from '../../../components/links/SimpleLink';
import { createColumns } from '../../../components/lookups/entities/columns';
import { bindLookup, createLookup } from '../../../components/lookups/entities/createLookup';
import { type LookupKind, searchOnService } from '../../../components/lookups/entities/LookupKind';
import { ContextInfoWithTooltip } from '../../../components/popovers/tooltips/ContextInfoWithTooltip';
import { classicHost } from '../../../core/navigation/classicHost';
import { BlendedUrl } from '../../../core/navigators/BlendedUrl';
import { type DaysProfile, DaysProfilesService, toFoundRows } from './DaysProfilesService';
import './texts';

const DAYS_PROFILES_TABLE_SETTINGS = {
  columns: createColumns(
    { display_name: 'core.name', description: 'core.description' },
    { isSortable: true },
  ),
  rowKey: 'id',
  highlightColumns: ['display_name', 'description'],
};

const daysProfileKind: LookupKind<DaysProfile, DaysProfile, object> = {
  valueField: 'id',
  labelField: 'display_name',
  scope: [],
  toRow: (profile) => profile,
  // Keeps just these four fields of a row. `rules` has to be among them, since the tooltip reads
  // the rules from the selected value.
  toValue: ({ id, display_name, description, rules }) => ({ id, display_name, description, rules }),
  describeTable: () => DAYS_PROFILES_TABLE_SETTINGS,
  ...searchOnService<DaysProfile, object>({
    getFilter: () => undefined,
    async load(search) {
      // The service's total counts only for a search with a page. Without one, `toFoundRows` keeps
      // the rows whose name matches and counts those: if 5 rows come back and 2 match by name, the
      // total is 2.
      const { items, _total_count } = await DaysProfilesService.fetchDaysProfiles(search);
      const getName = (profile: DaysProfile) => profile.display_name;
      return toFoundRows(search, { rows: items, total: _total_count, getName });
    },
  }),
};

/**
 * The texts are in a function, so `localize` is not called while the module loads.
 */
const DaysProfileLookupControl = bindLookup(
  createLookup('DaysProfileLookup', daysProfileKind, () => ({
    placeholder: localize('core.search'),
    popupTitle: localize('reports.daysProfiles'),
    browseLabel: localize('reports.browseDaysProfiles'),
  })),
);

interface DaysProfilesSelectLookupProps {
  daysProfile?: DaysProfile;
  name?: string;
  label: string;
  /** Set if the user may open the page with all profiles: rules for the days on which schedules run. */
  daysBlockProfilesLink?: unknown;
  onChange: (profile: DaysProfile | undefined) => void;
}

/** Selects a profile, a set of rules for the days on which a schedule runs, and shows these rules. */
export function DaysProfilesSelectLookup({
  daysProfile,
  name = 'days_profile',
  label,
  daysBlockProfilesLink,
  onChange,
}: DaysProfilesSelectLookupProps) {
  // The label becomes a link only if the user has the link and the app runs in the classic host.
  // Otherwise it is plain text.
  const isLinked = Boolean(daysBlockProfilesLink) && classicHost.isInClassicHost();
  return (
    <ContextInfoWithTooltip
      iconType="info"
      textTitle={localize('reports.daysProfiles')}
      text={describeRules(daysProfile)}
      isDisabled={!daysProfile}
      styleModifications={{ hasField: true, hasLabel: true, isControlFullWidth: true }}
    >
      <DaysProfileLookupControl
        name={name}
        required
        label={isLinked ? <SimpleLink onClick={openDaysProfiles}>{label}</SimpleLink> : label}
        value={daysProfile}
        onChange={(profile) => onChange(profile ?? undefined)}
      />
    </ContextInfoWithTooltip>
  );
}

/**
 * Defined below the component that uses it, which works because it is read only during rendering,
 * after the module has loaded.
 */
const openDaysProfiles = () =>
  void new BlendedUrl({
    spa: { baseUrl: '' },
    classic: {
      impl: 'tovu.program.ui.profs.daysblock.UiControl_MainScreen',
      params: { ListView: '1' },
    },
  }).route();

/**
 * Tells missing rules from an empty list. Without a profile or its `rules` the text is empty, `[]`
 * gives the message that no rules are configured, and otherwise each rule is listed.
 */
function describeRules(profile?: DaysProfile) {
  if (!profile?.rules) return '';
  if (!profile.rules.length) {
    return (
      <div className="c-tooltip-popover-content__text">{localize('reports.noRulesConfigured')}</div>
    );
  }
  // The rule's name is the key, so names have to differ within a profile.
  return (
    <ul className="c-tooltip-popover-content__list">
      {profile.rules.map(({ display_name, summary }) => (
        <li key={display_name}>
          <div className="c-tooltip-popover-content__inner-title">{display_name}</div>
          <div className="c-tooltip-popover-content__inner-text">{summary}</div>
        </li>
      ))}
    </ul>
  );
}
