/*
 * Lets the user filter applications by a missing hiring stage, by certain stages, or by both.
 * `HiringStageSelector` reads the selection from `parameters` and reports each change as a
 * complete new set. `StageList`, shown in a popover, collects ticks in its own state and hands
 * them over only on "Apply". Ids are handled as text throughout, since the service may give
 * numbers while the parameter is text.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { Popover } from '../../../../components/popovers/Popover';
import { CheckBox } from '../../../../components/selection/CheckBox';
import { SelectAllCheckbox } from '../../../../components/selection/SelectAllCheckbox';
import { readFlag, readIds, readRecords, writeFlag } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import './texts';
import './HiringStageSelector.css';

interface HiringStage {
  id: number | string;
  display_name: string;
}

/** Selects applications without a hiring stage, and applications in certain stages. */
export function HiringStageSelector({ options, parameters, onChange }: SelectorProps) {
  const [isOpen, setIsOpen] = useState(false);
  const stages = readRecords<HiringStage>(options.hiring_stages);
  const ids = readIds(parameters.HiringStage);
  // Goes through the stages and not the stored ids, so the result follows the order of the list
  // and leaves out ids without a stage. With stages 1, 2 and 3, the stored '3,9,1' gives 1 and 3.
  const chosen = stages.map(({ id }) => String(id)).filter((id) => ids.includes(id));

  const choose = (next: readonly string[]) => {
    // The key is taken out, so that an empty selection removes the parameter and doesn't leave an
    // empty text. The other parameters stay.
    const { HiringStage: _, ...others } = parameters;
    onChange(next.length ? { ...others, HiringStage: next.join(',') } : others);
  };
  const label = localize('reports.withHiringStages', { count: chosen.length });
  return (
    <div className="c-selector-editor__boxes">
      <CheckBox
        classes="without-hiring-stage-checkbox"
        label={localize('reports.withoutHiringStages')}
        checked={readFlag(parameters.WithoutHiringStage)}
        onChange={(isOn) => onChange({ ...parameters, WithoutHiringStage: writeFlag(isOn) })}
      />
      {stages.length > 0 && (
        <div className="c-with-hiring-stage">
          <CheckBox
            ariaLabel={label}
            checked={isOpen || chosen.length > 0}
            onChange={(isOn) => {
              // Ticking the box only opens the list and changes no parameter yet, which is why the
              // box also counts as checked while the popover is open. Unticking it clears all
              // stages at once.
              if (isOn) setIsOpen(true);
              else choose([]);
            }}
          />
          <Popover
            label={label}
            iconClasses="icon-field-dpd"
            buttonClasses="c-with-hiring-stage-button"
            disabled={!isOpen && !chosen.length}
            isOpen={isOpen}
            onOpen={() => setIsOpen(true)}
            onClose={() => setIsOpen(false)}
          >
            <StageList stages={stages} chosen={chosen} onApply={choose} />
          </Popover>
        </div>
      )}
    </div>
  );
}

interface StageListProps {
  stages: readonly HiringStage[];
  chosen: readonly string[];
  onApply: (ids: readonly string[]) => void;
  /** Closes the popover, which passes this function in. */
  close?: (restoreFocus?: boolean) => void;
}

/** The list of hiring stages. Closing it without "Apply" discards the changes. */
function StageList({ stages, chosen, onApply, close }: StageListProps) {
  // Starts as a copy of the applied stages. The initializer runs only when the list mounts, so
  // later changes of `chosen` don't overwrite the user's ticks.
  const [ticked, setTicked] = useState<ReadonlySet<string>>(() => new Set(chosen));
  const all = stages.map(({ id }) => String(id));
  const tick = (id: string, isOn: boolean) => {
    // React compares state by identity, so changing the existing set in place would not render the
    // list again.
    const next = new Set(ticked);
    if (isOn) next.add(id);
    else next.delete(id);
    setTicked(next);
  };
  return (
    <div className="c-hiring-stage">
      <SelectAllCheckbox
        selectedCount={ticked.size}
        itemsCount={all.length}
        onSelectAll={(isOn) => setTicked(new Set(isOn ? all : []))}
      />
      <ul className="c-hiring-stage__checkboxes-popover">
        {stages.map(({ id, display_name }) => (
          <li key={id}>
            <CheckBox
              name={String(id)}
              value={String(id)}
              label={display_name}
              modifiers="m-option"
              checked={ticked.has(String(id))}
              onChange={(isOn) => tick(String(id), isOn)}
            />
          </li>
        ))}
      </ul>
      <div className="c-hiring-stage__footer">
        <StyledButton
          label={localize('actions.cancel')}
          trackingId="ef6872a5-ef17-47b2-ab08-cf41a7e85d08"
          onClick={() => close?.(true)}
        />
        <StyledButton
          primary
          label={localize('core.apply')}
          trackingId="66f4492b-3da7-4f83-ad9f-6503cf8795f7"
          onClick={() => {
            // Filtering the full list restores its order, whatever the order of the ticks: ticking
            // 3 and then 1 applies 1 and 3.
            onApply(all.filter((id) => ticked.has(id)));
            close?.(true);
          }}
        />
      </div>
    </div>
  );
}
