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

/** By the prompts' indexes. */
type Choices = Record<number, CostCenter | null | undefined>;

interface CostCentersSectionProps {
  title?: string;
  /** Its cost centers are those to start from. */
  lastTransferPunch?: OfflinePunch;
  ccConfig: NonNullable<PunchConfig['prompts']>;
  ccMru: RecentCostCenters[];
  onSave: (fields: Pick<OfflinePunch, 'cost_centers'>) => void;
  onClose: () => void;
}

const getFieldName = (index: number) => `cost_center${index + 1}`;

/** Asks for the cost centers that the user changes to. */
export function CostCentersSection({
  title,
  lastTransferPunch,
  ccConfig,
  ccMru,
  onSave,
  onClose,
}: CostCentersSectionProps) {
  const section = useRef<HTMLElement>(null);
  // It opens below buttons that fill the window of a phone.
  useEffectOnce(() => {
    section.current?.scrollIntoView({ block: 'nearest' });
  });
  const findRecent = (index: number) => ccMru.find(({ id }) => Number(id) === index)?.values ?? [];
  const findLast = (index: number) => {
    const last = lastTransferPunch?.cost_centers?.find((entry) => entry.index === index);
    if (!last) return undefined;
    const { id } = last.value;
    // The punch keeps no names.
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
    // The select is still busy with the choice.
    if (choice?.id) setTimeout(() => providers.get(index)?.addMruValue(choice.id ?? ''), 10);
  };
  // With nothing chosen, neither before nor now, there is no change to tell of.
  const hasChange = ccConfig.some(({ index }) => choices[index]?.id || findLast(index));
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
          label={localize('actions.cancel')}
          onClick={onClose}
        />
        <StyledButton
          primary
          size={BUTTON_SIZE.LARGE}
          label={localize('actions.save')}
          disabled={!hasChange}
          onClick={save}
        />
      </div>
      <CloseIconButton onClick={onClose} />
    </section>
  );
}
