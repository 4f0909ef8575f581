import { localize } from '@tovu/i18n';
import { type ComponentType, useMemo, useRef, useState } from 'react';
import { messagePort } from '../../core/http/messagePort';
import { loadPart } from '../../runtime/loaders/loadPart';
import { IconButton } from '../buttons/IconButton';
import { NoData } from '../display/NoData';
import { PopupPortal } from '../popups/PopupPortal';
import { Toggle2 } from '../selection/Toggle2';
import type { ConditionMap, DefaultCondition } from './conditions/ConditionDescriptor';
import { conditionMap as ownConditions } from './conditions/conditionMap';
import { InlineAdvancedFilter } from './InlineAdvancedFilter';
import type { AdvancedFilterPopupProps } from './popup/AdvancedFilterPopupContainer';
import type { Operator } from './tree/ExpressionOperator';
import type { ExpressionTreeNode, StoredFilter } from './tree/ExpressionTreeNode';
import { transformTreeData } from './tree/ExpressionTreeTransformer';
import './advancedFilter.css';
import './texts';

export interface AdvancedFilterProps
  extends Pick<AdvancedFilterPopupProps, 'filterParamType' | 'onApplyFilterValidation'> {
  /** The stored filter. If omitted, nothing is filtered. */
  value?: StoredFilter | null;
  /**
   * Receives the filter when the user applies it: null without conditions, `undefined` if the user removes
   * the filter. The popup stays open until the returned promise resolves, and shows why it is rejected.
   */
  onChange?: (filter?: ExpressionTreeNode | null) => unknown;
  title?: string;
  messageAddFilter?: string;
  messageNoFilters?: string;
  /** The type of the filter's new conditions. If it is empty, the user selects a type. */
  defaultCondition?: DefaultCondition;
  /** The operators that the user can choose for groups of conditions, in the order of the menu. */
  operators?: readonly Operator[];
  /** Replaces the usual types of conditions. Later changes of this prop are ignored. */
  customConditionMap?: ConditionMap;
  /** Whether the user can turn the filter off without removing it. */
  isToggleVisible?: boolean;
  isEnabled?: boolean;
  onToggle?: (isEnabled: boolean) => void;
}

const PICKED: DefaultCondition = { type: '' };
const OPERATORS: readonly Operator[] = ['OR', 'AND', 'NOT'];

/** Shows a filter as text, and lets the user edit it in a popup. */
export function AdvancedFilter({
  value,
  onChange,
  title = localize('core.advancedFilter'),
  messageAddFilter = localize('core.addAdvancedFilter'),
  messageNoFilters = localize('core.noAdvancedFilters'),
  defaultCondition = PICKED,
  operators = OPERATORS,
  customConditionMap = ownConditions,
  filterParamType,
  isToggleVisible,
  isEnabled,
  onToggle,
  onApplyFilterValidation,
}: AdvancedFilterProps) {
  const filter = useMemo(() => transformTreeData(value), [value]);
  const [conditionMap] = useState(customConditionMap);
  const { Popup, isOpened, isOpening, open, close } = useEditor();

  const isRemoving = useRef(false);
  const editButton = (trackingId: string) => (
    <IconButton
      iconName="icon-edit"
      title={localize('core.editFilter')}
      modifiers="only-desktop"
      aria-busy={isOpening || undefined}
      trackingId={trackingId}
      onClick={open}
    />
  );
  const removeButton = (trackingId: string) => (
    <IconButton
      iconName="icon-delete"
      title={localize('core.removeFilter')}
      trackingId={trackingId}
      onClick={() => {
        isRemoving.current = true;
        onChange?.();
      }}
    />
  );
  // Once a filter is removed, its buttons are too, so the button that adds a filter gets the focus.
  const followRemoval = (empty: HTMLElement | null) => {
    if (!empty || !isRemoving.current) return;
    isRemoving.current = false;
    if (document.activeElement === document.body) empty.querySelector('button')?.focus();
  };
  const summary = filter && (
    <InlineAdvancedFilter
      value={filter}
      conditionMap={conditionMap}
      filterParamType={filterParamType}
    />
  );
  return (
    <>
      {Popup && (
        <PopupPortal id="ADVANCED_FILTER_POPUP" isOpened={isOpened} onClose={close}>
          <Popup
            title={title}
            conditionMap={conditionMap}
            defaultCondition={defaultCondition}
            filterParamType={filterParamType}
            operators={operators}
            onChange={onChange}
            onApplyFilterValidation={onApplyFilterValidation}
            value={filter}
          />
        </PopupPortal>
      )}
      {!filter && (
        <div ref={followRemoval} className="advanced-filter">
          <NoData
            message={
              <>
                {messageNoFilters}{' '}
                <span className="only-mobile">{localize('core.addFilterOnLargerScreen')}</span>
              </>
            }
          />
          <div className="btn-add-new only-desktop">
            <IconButton
              iconName="icon-plus"
              modifiers="m-small-icon"
              aria-busy={isOpening || undefined}
              trackingId="836379fb-6331-4405-9962-7b87d58271e6"
              onClick={open}
            >
              {messageAddFilter}
            </IconButton>
          </div>
        </div>
      )}
      {filter && isToggleVisible && (
        <>
          <div className="advanced-filter">
            <Toggle2 label={title} labelPos="right" checked={isEnabled} onChange={onToggle} />
            <div className="btns only-desktop">
              {editButton('3a0c2faa-6780-463b-9014-c399a83b8d5d')}
              {removeButton('9f5ab9ce-1601-4b76-84c2-f869da935543')}
            </div>
          </div>
          {summary}
        </>
      )}
      {filter && !isToggleVisible && (
        <div className="advanced-filter">
          {summary}
          <div className="btns">
            {editButton('03a6154e-86e1-455c-9dfb-76751477ab68')}
            {removeButton('9a5aa4ab-6993-4ced-a483-4f0150a15516')}
          </div>
        </div>
      )}
    </>
  );
}
AdvancedFilter.displayName = 'AdvancedFilter';

/** The popup in which the user edits the filter. It is loaded when the user first opens it. */
function useEditor() {
  const [Popup, setPopup] = useState<ComponentType<AdvancedFilterPopupProps>>();
  const [state, setState] = useState<'closed' | 'opening' | 'opened'>('closed');
  const open = async () => {
    setState('opening');
    try {
      const part = await loadPart(import('./popup/AdvancedFilterPopupContainer'));
      setPopup(() => part.AdvancedFilterPopupContainer);
      setState('opened');
    } catch (error) {
      console.error(error);
      messagePort.error({ content: localize('core.connectionLost') });
      setState('closed');
    }
  };
  return {
    Popup,
    open,
    isOpened: state === 'opened',
    isOpening: state === 'opening',
    close: () => setState('closed'),
  };
}
