/*
 * Draws dated rows as a grid: the caller supplies each row's cells through `renderItem`, and the
 * view adds a form-bound date, a plus button and a delete button. The view keeps no state. Rows,
 * their keys and the handlers arrive as props, and it is exported only as wrapped by
 * `withEffectiveDatesFunctionality`. Changes leave by row index through `onDateChange` and
 * `onDeleteItem`, while adding needs no index and goes through `frame.onAddClick`.
 */
import { localize } from '@tovu/i18n';
import type { ComponentProps, ReactNode } from 'react';
import { IconButton } from '../buttons/IconButton';
import { DeleteRowButton } from './DatedRow';
import { EffectiveDatedGroupLayout } from './EffectiveDatedGroupLayout';
import type { EffectiveDatedRow } from './EffectiveDatedRow';
import {
  EffectiveDateGroup2FixedItem,
  EffectiveDateGroup2WideItem,
} from './EffectiveDateGroupItems';
import { RowDateControl } from './RowDateControl';
import {
  type EffectiveDatesHandlers,
  withEffectiveDatesFunctionality,
} from './withEffectiveDatesFunctionality';
import './texts';

/**
 * `Group3View` takes the same props, so a change here affects both editors.
 */
export interface RenderedRowsProps extends EffectiveDatesHandlers {
  /**
   * The start of the date inputs' names: "desk" gives "desk_effective_date", without the row's
   * index.
   */
  name?: string;
  title?: string;
  isDisabled?: boolean;
  /** Renders the cells of a row, except for its date. */
  renderItem: (place: { item: EffectiveDatedRow; index: number; isDisabled: boolean }) => ReactNode;
}

function Group2View({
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
  // `frame` is spread first, so the title and disabled state given here win. With no rows there is
  // no last row to hold a plus button, which leaves the layout's own button for adding.
  return (
    <EffectiveDatedGroupLayout {...frame} title={title} isAddDisabled={isDisabled}>
      <div className="eff-dated-group__grid">
        {rows.map((item, index) => {
          // `Boolean` turns a missing `item.isDisabled` into false, as `renderItem` is promised a
          // boolean. The plus button checks `isDisabled` instead, so a locked last row doesn't
          // stop adding.
          const isLocked = Boolean(isDisabled || item.isDisabled);
          return (
            <div key={rowKeys[index]} className="eff-dated-group__grid-row" data-row>
              {renderItem({ item, index, isDisabled: isLocked })}
              <div className="eff-dated-group__grid-item m-width-140">
                <RowDateControl
                  rows={rows}
                  index={index}
                  name={name}
                  onDateChange={onDateChange}
                  isDisabled={isLocked}
                />
              </div>
              <div className="eff-dated-group__grid-item">
                <div className="eff-dated-group__button-add">
                  {index === rows.length - 1 && (
                    <IconButton
                      iconName="icon-plus"
                      modifiers="m-small-icon"
                      title={localize('core.add')}
                      ariaLabel={localize('core.add')}
                      isDisabled={isDisabled}
                      onClick={frame.onAddClick}
                    />
                  )}
                </div>
                <div className="eff-dated-group__button-delete">
                  <DeleteRowButton isDisabled={isLocked} onClick={() => onDeleteItem(index)} />
                </div>
              </div>
            </div>
          );
        })}
      </div>
    </EffectiveDatedGroupLayout>
  );
}
Group2View.displayName = 'EffectiveDatedGroup2';

/** An editor for rows with dates. `renderItem` renders the cells before the date. */
export const EffectiveDatedGroup2 = withEffectiveDatesFunctionality()(Group2View);

/** `EffectiveDatedGroup2` under the name that forms use, with the components for its cells. */
export const EffectiveDatedGroup2Control = Object.assign(
  (props: ComponentProps<typeof EffectiveDatedGroup2>) => <EffectiveDatedGroup2 {...props} />,
  { WideItem: EffectiveDateGroup2WideItem, FixedItem: EffectiveDateGroup2FixedItem },
);
