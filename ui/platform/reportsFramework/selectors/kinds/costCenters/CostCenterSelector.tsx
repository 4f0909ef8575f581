/*
 * Shows one field for each cost center tree of the company, and stores all selections together in
 * the report's parameters. The tree that contains jobs gets a searchable lookup, and the others
 * get a tree selection. Each field reads its own part through `readChoice`, and each change passes
 * through `writeChoice`, which returns the complete parameters with only that tree replaced.
 */
import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import { CostCenterSelect } from '../../../../components/costCenters/CostCenterSelect';
import type { CostCenter } from '../../../../components/costCenters/costCenters';
import { LayoutColumns } from '../../../../components/layout/LayoutColumns';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { CostCenterProvider } from '../../../../services/costCenters/CostCenterProvider';
import { getLookupListLoader } from '../../../../services/lookups/getLookupListLoader';
import { createRecordLookup } from '../../entities/createRecordLookup';
import { readFlag, readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { listFilterTrees, readChoice, writeChoice } from './costCenterChoices';
import './texts';

/** The number of the cost center tree that contains jobs. */
const JOB_COST_CENTER_NUMBER = 10;

/**
 * Jobs are picked from a flat table instead of a tree.
 */
const JobLookup = createRecordLookup<CostCenter>('JobLookup', {
  labelField: 'display_name',
  getTable: () => ({
    rowKey: 'id',
    highlightColumns: ['display_name'],
    columns: [{ name: 'display_name', label: localize('core.name'), isSortable: true }],
  }),
  describe: () => ({ popupTitle: localize('reports.browseAndSelectJob') }),
});

/** Selects cost centers in each tree. */
export function CostCenterSelector({ options, parameters, onChange }: SelectorProps) {
  const isWholeCompany = readFlag(options.get_all_company_jobs);
  // The loader keeps the loaded jobs, so it must survive rendering. A changed flag creates a new
  // loader, since the jobs differ.
  const loadJobs = useMemo(() => createJobsLoader(isWholeCompany), [isWholeCompany]);
  // A null choice clears the tree: its name is removed and a marker for no selection is stored
  // instead of ids.
  const choose = useEvent((tree: number, choice: CostCenter | null) =>
    onChange(writeChoice(parameters, tree, choice)),
  );
  return (
    <LayoutColumns layout={1} isForm noPadding>
      {listFilterTrees(options).map(({ index, number, label }) => {
        const value = readChoice(parameters, number);
        // `number` is the tree's index plus one, so the job lookup appears for the tree with index
        // 9.
        return number === JOB_COST_CENTER_NUMBER ? (
          <JobLookup
            key={index}
            label={label}
            value={value}
            loadRecords={loadJobs}
            onChange={(job) => choose(number, job)}
          />
        ) : (
          <TreeSelect
            key={index}
            index={index}
            label={label}
            value={value}
            onChange={(choice) => choose(number, choice)}
          />
        );
      })}
    </LayoutColumns>
  );
}

interface TreeSelectProps {
  /**
   * The index from the options, not the number under which the selection is stored, which is one
   * higher.
   */
  index: number;
  label?: string;
  value?: CostCenter;
  onChange: (choice: CostCenter | null) => void;
}

function TreeSelect({ index, ...props }: TreeSelectProps) {
  // Creates the provider again only if the index changes, so rendering doesn't replace it.
  const provider = useMemo(
    () => new CostCenterProvider({ costCenterIndex: index, limitcc: true }),
    [index],
  );
  return (
    <CostCenterSelect
      {...props}
      name={readText(index)}
      isMultiSelect
      isCostCenterSubtreeSelection
      costCenterProvider={provider}
    />
  );
}

/** Loads the jobs once. After a failure, the next search loads them again. */
function createJobsLoader(isWholeCompany: boolean) {
  const load = getLookupListLoader<CostCenter[]>('cost-center/jobs');
  let jobs: Promise<CostCenter[]> | undefined;
  return () => {
    // Stores the promise, not its result, so calls made while the request is running share it.
    jobs ??= load(isWholeCompany ? { get_all_company_jobs: 'true' } : undefined);
    // Only forgets the failed request. The caller still receives the rejection, because the
    // original promise is returned.
    jobs.catch(() => {
      jobs = undefined;
    });
    // The handler above runs later at the earliest, so `jobs` is still set here.
    return jobs;
  };
}
