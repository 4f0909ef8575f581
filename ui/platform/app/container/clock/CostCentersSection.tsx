import { localize } from '@tovu/i18n';
import { useRef, useState } from 'react';
import { BUTTON_SIZE } from '../../../components/buttons/buttonConstants';
import { CloseIconButton } from '../../../components/buttons/CloseIconButton';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { CostCenterSelect } from '../../../components/costCenters/CostCenterSelect';
import type { CostCenter } from '../../../components/costCenters/costCenters';
import { LayoutColumns } from '../../../components/layout/LayoutColumns';
import type { RecentCostCenters } from '../../../core/device/CostCenterMruService';
import { useEffectOnce, useLazyRef } from '../../../core/react/hooks/commonHooks';
import type { PunchConfig } from '../../../core/user/PunchConfig';
import type { OfflinePunch } from '../punches/ClockUtils';
import { CostCenterMru } from './CostCenterMru';
import '../../../components/modals/texts';

/** The selected cost centers, by the index of their field. */
type Choices = Record<number, CostCenter | null | undefined>;

interface CostCentersSectionProps {
  title?: string;
  /** The punch with the user's last change of cost centers, which the form shows at first. */
  lastTransferPunch?: OfflinePunch;
  /** Whether the user has punched nothing else since then. */
  isLastPunch?: boolean;
  ccConfig: NonNullable<PunchConfig['prompts']>;
  ccMru: RecentCostCenters[];
  onSave: (fields: Pick<OfflinePunch, 'cost_centers'>) => void;
  onClose: () => void;
}

const getFieldName = (index: number) => `cost_center${index + 1}`;

/** The form in which the user of the punch clock changes the cost centers. */
export function CostCentersSection({
  title,
  lastTransferPunch,
  isLastPunch,
  ccConfig,
  ccMru,
  onSave,
  onClose,
}: CostCentersSectionProps) {
  const section = useRef<HTMLElement>(null);
  // Scrolls to the form for cost centers, as it opens below the visible part of the page on phones.
  useEffectOnce(() => {
    section.current?.scrollIntoView({ block: 'nearest' });
  });
  const findRecent = (index: number) => ccMru.find(({ id }) => Number(id) === index)?.values ?? [];
  const findLastId = (index: number) =>
    lastTransferPunch?.cost_centers?.find((entry) => entry.index === index)?.value.id;
  const findLast = (index: number) => {
    const id = findLastId(index);
    if (!id) return undefined;
    // The stored punch contains no names, so they come from the recently used cost centers.
    const recent = findRecent(index).find(({ object_id }) => object_id === id);
    return { id, display_name: recent?.label };
  };

  const [choices, setChoices] = useState<Choices>(() =>
    Object.fromEntries(ccConfig.map(({ index }) => [index, findLast(index)])),
  );
  const providers = useLazyRef(
    () => new Map(ccConfig.map(({ index }) => [index, new CostCenterMru(findRecent(index))])),
  ).current;

  const choose = (index: number, choice: CostCenter | null) => {
    setChoices((current) => ({ ...current, [index]: choice }));
    // Deferred, since the select is still handling the selection.
    if (choice?.id) setTimeout(() => providers.get(index)?.addMruValue(choice.id ?? ''), 10);
  };
  // If no cost center is selected, neither now nor in the last punch, there is nothing to change.
  const hasChange = ccConfig.some(({ index }) => choices[index]?.id || findLastId(index));
  // The form stays open after saving. Saving again would only repeat the punch.
  const isSaved =
    isLastPunch &&
    ccConfig.every(({ index }) => Number(choices[index]?.id ?? 0) === (findLastId(index) ?? 0));
  const save = () => {
    const cost_centers = ccConfig.flatMap(({ index }) => {
      const id = choices[index]?.id;
      return id ? [{ index, value: { name: getFieldName(index), id: Number(id) } }] : [];
    });
    onSave({ cost_centers });
  };

  return (
    <section ref={section} className="time-clock-section transfer-section">
      <h3>
        <span className="c-cc-header">{title}</span>
      </h3>
      <CloseIconButton onClick={onClose} />
      <LayoutColumns layout={1} isForm>
        {ccConfig.map(({ index, name }) => (
          <CostCenterSelect
            key={index}
            name={getFieldName(index)}
            label={name}
            costCenterMruProvider={providers.get(index)}
            value={choices[index]}
            onChange={(choice) => choose(index, choice)}
          />
        ))}
      </LayoutColumns>
      <div className="controls">
        <StyledButton
          size={BUTTON_SIZE.LARGE}
          label={localize(isSaved ? 'core.done' : 'actions.cancel')}
          onClick={onClose}
        />
        <StyledButton
          primary
          size={BUTTON_SIZE.LARGE}
          label={localize('actions.save')}
          disabled={isSaved || !hasChange}
          onClick={save}
        />
      </div>
    </section>
  );
}
