import { useId, useMemo, useState } from 'react';
import { AdvancedFilter } from './AdvancedFilter';
import { BuilderContext } from './builder/BuilderContext';
import { TreeNodeRenderer } from './builder/TreeNodeRenderer';
import { useFilterTree } from './builder/useFilterTree';
import { createConditions, deletedOptions, mistakes, samples } from './conditionSamples.example';
import { conditionKinds } from './conditions/conditionKinds';
import { conditionMap } from './conditions/conditionMap';
import { InlineAdvancedFilter } from './InlineAdvancedFilter';
import type { StoredFilter } from './tree/ExpressionTreeNode';
import { transformTreeData } from './tree/ExpressionTreeTransformer';

const male = { type: 'EmplIsMale', type_name: 'Is male' };
const inOrange = { type: 'AccountCountyName', type_name: 'County', value: 'Orange' };
const worksHere = { type: 'EmplIsNotTerminated', type_name: 'Works here' };

const JOINED: StoredFilter = {
  type: 'AND',
  children: [worksHere, { type: 'OR', children: [inOrange, { type: 'NOT', children: [male] }] }],
};
/** Stored without the lists of the service. */
const NOT_HIRED_LATELY: StoredFilter = {
  type: 'NOT',
  children: [
    {
      type: 'EmplDateBetween',
      type_name: 'Time since a date',
      period_type_value: 2,
      date_type: { value: 1, display_name: 'Hire date' },
      period_from: 0,
      period_to: 12,
    },
  ],
};

/** Keeps the filter, as a page does. */
function Kept({ value: first, place = 200 }: { value?: StoredFilter; place?: number }) {
  const [value, setValue] = useState<StoredFilter | null | undefined>(first);
  return <AdvancedFilter value={value} onChange={setValue} filterParamType={place} />;
}

export const Empty = () => <Kept />;
export const Filled = () => <Kept value={JOINED} />;
export const OneNegated = () => <Kept value={NOT_HIRED_LATELY} />;
export const CompaniesAndTaxExports = () => <Kept place={300} />;

export function SwitchedOff() {
  const [isEnabled, setIsEnabled] = useState(false);
  return (
    <AdvancedFilter
      value={JOINED}
      title="Only some people"
      isToggleVisible
      {...{ isEnabled }}
      onToggle={setIsEnabled}
      onChange={() => Promise.reject(new Error('Nothing is kept here.'))}
    />
  );
}

/** The editors of all conditions in a filter, and the whole of it in words. */
function Editors({ value, showErrors = false }: { value: StoredFilter; showErrors?: boolean }) {
  const [defaultCondition] = useState({ type: '' });
  const [first] = useState(() => transformTreeData(value));
  const { tree, actions } = useFilterTree({ value: first, conditionMap, defaultCondition });
  const summaryId = useId();
  const builder = useMemo(
    () => ({ actions, showErrors, conditionMap, defaultCondition, summaryId }),
    [actions, showErrors, defaultCondition, summaryId],
  );
  return (
    <div className="c-expr-builder">
      <BuilderContext value={builder}>
        <TreeNodeRenderer node={tree} isRoot />
      </BuilderContext>
      <br />
      <InlineAdvancedFilter value={tree} {...{ conditionMap, showErrors }} idPrefix={summaryId} />
    </div>
  );
}

const blank = Object.fromEntries(Object.keys(conditionKinds).map((kind) => [kind, {}]));

export const New = () => <Editors value={createConditions(blank)} />;
export const OfEachKind = () => <Editors value={createConditions(samples)} />;
export const Wrong = () => <Editors value={createConditions(mistakes)} showErrors />;
export const WithDeletedOptions = () => <Editors value={createConditions(deletedOptions)} />;
