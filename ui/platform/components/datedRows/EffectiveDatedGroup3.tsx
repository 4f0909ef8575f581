/*
 * Draws dated rows in flexible cells, with the same props and the same flow of changes by row
 * index as `Group2View`. It differs in that labels are hidden from the second row on, the only
 * button for adding is the layout's, and delete buttons can carry a tracking id. The view has no
 * state of its own and gets its rows, keys and handlers as props.
 */
import type { ComponentProps } from 'react';
import { BaseInputContext } from '../formControls/baseInput/baseInputContexts';
import { DeleteRowButton } from './DatedRow';
import type { RenderedRowsProps } from './EffectiveDatedGroup2';
import { EffectiveDatedGroup3Layout } from './EffectiveDatedGroupLayout';
import type { EffectiveDatedRow } from './EffectiveDatedRow';
import {
  EffectiveDateGroup3FixedItem,
  EffectiveDateGroup3WideItem,
} from './EffectiveDateGroupItems';
import { RowDateControl } from './RowDateControl';
import { withEffectiveDatesFunctionality } from './withEffectiveDatesFunctionality';

/**
 * `rows` is typed with the plain row type. The callback below can still declare its parameter as
 * `TrackedRow`, because the added field is optional; a required one would break that.
 */
export interface TrackedRow extends EffectiveDatedRow {
  deleteItemTrackingId?: string;
}

function Group3View({
  name,
  title,
  isDisabled = false,
  renderItem,
  rows,
  rowKeys,
  frame,
  onDeleteItem,
  onDateChange,
}: RenderedRowsProps) {
  // This layout has no option for showing new rows first, so its button stays below the rows.
  return (
    <EffectiveDatedGroup3Layout {...frame} title={title} isAddDisabled={isDisabled}>
      {rows.map((item: TrackedRow, index) => {
        // Locks the row's cells, date and delete button together, whether the whole group or just
        // this row is disabled.
        const isLocked = Boolean(isDisabled || item.isDisabled);
        // The key belongs on this outermost element. Hiding depends on the current index: if row 0
        // is deleted, the row after it moves from index 1 to 0 and its labels appear.
        return (
          <BaseInputContext.LabelHidden key={rowKeys[index]} isHidden={index > 0}>
            <div className="c-eff-dated-group__grid" data-row>
              <div className="c-eff-dated-group__flex">
                <div className="c-eff-dated-group__flex-cell m-wide">
                  {renderItem({ item, index, isDisabled: isLocked })}
                </div>
                <div className="c-eff-dated-group__flex-cell">
                  <div className="c-eff-dated-group__flex-item">
                    <div className="c-eff-dated-group__flex-absolute-item">
                      <div className="legacy-f-do-not-use node">
                        <RowDateControl
                          rows={rows}
                          index={index}
                          name={name}
                          onDateChange={onDateChange}
                          isDisabled={isLocked}
                        />
                      </div>
                    </div>
                  </div>
                </div>
              </div>
              <div className="c-eff-dated-group__float-item">
                <DeleteRowButton
                  isDisabled={isLocked}
                  trackingId={item.deleteItemTrackingId}
                  onClick={() => onDeleteItem(index)}
                />
              </div>
            </div>
          </BaseInputContext.LabelHidden>
        );
      })}
    </EffectiveDatedGroup3Layout>
  );
}
Group3View.displayName = 'EffectiveDatedGroup3';

/** An editor for rows with dates, whose cells wrap if space is limited. */
export const EffectiveDatedGroup3 = withEffectiveDatesFunctionality()(Group3View);

/** `EffectiveDatedGroup3` under the name that forms use, with the components for its cells. */
export const EffectiveDatedGroup3Control = Object.assign(
  (props: ComponentProps<typeof EffectiveDatedGroup3>) => <EffectiveDatedGroup3 {...props} />,
  { WideItem: EffectiveDateGroup3WideItem, FixedItem: EffectiveDateGroup3FixedItem },
);
