/*
 * Sets up a lookup that searches recipient groups on the service and lets the user pick one.
 * groupKind describes the table, the search and the conversion between a table row and the stored
 * value. The lookup created from it is bound as a form control, which GroupsLookup wraps with its
 * label and value.
 */
import { localize } from '@tovu/i18n';
import { createColumns } from '../../../components/lookups/entities/columns';
import { bindLookup, createLookup } from '../../../components/lookups/entities/createLookup';
import { type LookupKind, searchOnService } from '../../../components/lookups/entities/LookupKind';
import { fetchGroups, type RecipientGroup, toFoundRows } from './DaysProfilesService';
import './texts';

/** The group of recipients, as an e-mail schedule stores it. */
export interface ChosenGroup {
  id: number | string;
  display_name?: string;
}

const folded = { isSortable: true, isTransformOnMobile: true };
const RECIPIENT_GROUPS_TABLE_SETTINGS = {
  columns: [
    ...createColumns({ name: 'core.name' }, { isSortable: true }),
    ...createColumns({ type_name: 'reports.groupType' }, folded),
    ...createColumns({ num_members: 'reports.membersCount' }, { isSortable: true }),
    ...createColumns({ description: 'core.description' }, folded),
  ],
  rowKey: 'id',
  highlightColumns: ['name', 'type_name', 'description'],
  sorting: [{ name: 'name', isDescending: false }],
};

const groupKind: LookupKind<RecipientGroup, ChosenGroup, object> = {
  valueField: 'id',
  labelField: 'name',
  scope: [],
  // A stored group has only an id and a name to show, so the row made from it lacks the type,
  // member count and description. For example, id 7 with display_name Sales becomes id 7 with name
  // Sales, and toValue reverses this.
  toRow: ({ id, display_name }) => ({ id, name: display_name }),
  toValue: ({ id, name }) => ({ id, display_name: name }),
  describeTable: () => RECIPIENT_GROUPS_TABLE_SETTINGS,
  ...searchOnService<RecipientGroup, object>({
    getFilter: () => undefined,
    async load(search) {
      const { groups, _total_count: total } = await fetchGroups(search);
      return toFoundRows(search, { rows: groups, total, getName: ({ name }) => name });
    },
  }),
};

const GroupLookupControl = bindLookup(
  createLookup('GroupLookup', groupKind, () => ({
    placeholder: localize('core.search'),
    popupTitle: localize('core.employeesSelectorCompanyGroups'),
    browseLabel: localize('reports.browseGroups'),
  })),
);

interface GroupsLookupProps {
  group?: ChosenGroup;
  /**
   * Gets undefined when the choice is cleared, as GroupsLookup turns a null from the control into
   * undefined.
   */
  onChange: (group: ChosenGroup | undefined) => void;
}

/** Chooses the group whose members get an email. */
export const GroupsLookup = ({ group, onChange }: GroupsLookupProps) => (
  <GroupLookupControl
    name="group"
    label={localize('core.group')}
    value={group}
    onChange={(chosen) => onChange(chosen ?? undefined)}
  />
);
