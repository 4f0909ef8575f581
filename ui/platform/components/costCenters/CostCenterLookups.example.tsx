/*
 * Shows the cost center fields in typical states: with a value, empty, read-only, with several
 * values, required in a form, and with recently used entries. The lookups share one provider,
 * while the last example has a fixed list in place of a provider that changes.
 */
import { useState } from 'react';
import { CostCenterProvider } from '../../services/costCenters/CostCenterProvider';
import { FormControl } from '../formControls/control/FormControl';
import { CostCenterMultiSelectLookup } from './CostCenterMultiSelectLookup';
import { CostCenterSelect } from './CostCenterSelect';
import { CostCenterSingleSelectLookup } from './CostCenterSingleSelectLookup';
import { CostCenterSingleSelectLookupControl } from './costCenterLookupControls';
import type { CostCenter, CostCenterMruProvider } from './costCenters';

const projects = new CostCenterProvider({ costCenterIndex: 2 });
const grid = {
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fill, minmax(240px, 1fr))',
  gap: 20,
} as const;

/**
 * The first and the third field share one state, so a choice in the first also appears in the
 * read-only one. The state allows `false` because the lookup reports that when its value is
 * cleared.
 */
export function OneProject() {
  const [project, setProject] = useState<CostCenter | false>({
    id: 10_004,
    display_name: 'P-0005 Tunnel relocation',
  });
  return (
    <div style={grid}>
      <CostCenterSingleSelectLookup
        label="Project"
        ccProvider={projects}
        value={project}
        onChange={setProject}
      />
      <CostCenterSingleSelectLookup label="None yet" ccProvider={projects} />
      <CostCenterSingleSelectLookup
        label="Only to read"
        ccProvider={projects}
        value={project}
        isReadOnly
      />
    </div>
  );
}

/**
 * Neither field has an `onChange`, so each keeps its own selection. The second starts with two ids
 * but no names for them.
 */
export const SeveralProjects = () => (
  <div style={grid}>
    <CostCenterMultiSelectLookup label="Projects" costCenterProvider={projects} />
    <CostCenterMultiSelectLookup
      label="Two on the first level"
      costCenterProvider={projects}
      value={[10_000, 12_001]}
      ccLevel={1}
    />
  </div>
);

export const Required = () => (
  <FormControl displayErrors>
    <div style={grid}>
      <CostCenterSingleSelectLookupControl label="Project" ccProvider={projects} isRequired />
    </div>
  </FormControl>
);

/**
 * The list never changes, so there is nothing to tell listeners, and new choices aren't added.
 */
const RECENT: CostCenterMruProvider = {
  getMru: async () => [
    { object_id: 12, label: 'Packing' },
    { object_id: 30, label: 'Café & canteen' },
  ],
  onConstCenterMruUpdated: () => {},
  offConstCenterMruUpdated: () => {},
  addMruValue: () => {},
};

/**
 * Id 7 isn't in `RECENT`, so the select puts it on top: Night transport, Packing, Café & canteen.
 */
export function LastChosenFirst() {
  const [value, setValue] = useState<CostCenter | null>({ id: 7, display_name: 'Night transport' });
  return (
    <div style={grid}>
      <CostCenterSelect
        label="Cost center"
        costCenterMruProvider={RECENT}
        value={value}
        onChange={setValue}
      />
    </div>
  );
}
