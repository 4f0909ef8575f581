/*
 * Runs the popup for custom columns and keeps its columns, permissions and format lists in one
 * React state. User actions go through `CustomColumnsStateService` as functional updates, and the
 * new items flow down to the list and its editors. Applying either opens the first wrong column or
 * hands the converted columns and their modes to `onSave`. Refs to the form and to the expression
 * field let the popup move the focus and insert expressions that are chosen outside the editor.
 */
import { localize } from '@tovu/i18n';
import { useCallback, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { Spinner } from '../../../components/display/Spinner';
import type { FormControlHandle } from '../../../components/formControls/control/FormControl';
import { InlineMessages } from '../../../components/messages/InlineMessages';
import { LoadFailure } from '../../../components/messages/LoadFailure';
import { ActionsPopover } from '../../../components/popovers/menus/ActionsPopover';
import { PopupWrapper } from '../../../components/popups/PopupWrapper';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import { insertText } from '../../../core/dom/insertText';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useIsMobileBreakpoint } from '../../../core/react/hooks/modifierHooks';
import { useTimer } from '../../../core/react/hooks/useTimer';
import { User } from '../../../runtime/stores/User';
import { CUSTOM_COLUMN_MODES } from '../../model/columns/customColumnNaming';
import type { CustomColumnsSettings } from '../../model/reportRecords';
import { CustomColumnsList } from './CustomColumnsList';
import { CustomColumnsStateService } from './CustomColumnsStateService';
import { CustomColumnValidator } from './CustomColumnValidator';
import type { CustomColumnsPopupState } from './customColumnsState';
import { AvailableExpressions } from './expressions/AvailableExpressions';
import { MobileAddExpressionPopup } from './expressions/MobileAddExpressionPopup';
import type { ManageCustomColumnsProps } from './showManageCustomColumnsPopup';
import { useFormatLists } from './useFormatLists';
import './texts';
import './ManageCustomColumnsPopup.css';

/**
 * With these limits, no column can be added, and the infinite length means that the editor shows
 * no hint about a maximum. As a constant outside the component, the object stays the same between
 * renders, which keeps `addLoaded` the same too.
 */
const NO_SETTINGS: CustomColumnsSettings = {
  maxCustomColumnsPerReport: 0,
  maxAdvancedCustomColumnsPerReport: 0,
  maxAdvancedCustomColumnExpressionLength: Number.POSITIVE_INFINITY,
};
/** How long the pointer rests on an expression before its target field is highlighted, in ms. */
const HOVER_DELAY = 300;
/**
 * Ties the dialog to its heading, so the wrapper and the header must get the same id.
 */
const TITLE_ID = 'dialog--manage-custom-columns';

/** A popup in which the user edits the custom columns of a view. */
export function ManageCustomColumnsPopupContainer({
  customColumns: stored = [],
  initialFocusedColumnName,
  fieldsProvider,
  onSave,
  isAdvancedCustomColumnEnabled,
  customColumnsSettings: settings = NO_SETTINGS,
  isMobile: isOnPhone,
  ...popup
}: ManageCustomColumnsProps & EditedPopupProps) {
  // The hook has to come first. After `isOnPhone ||` it would be skipped on phones, but React
  // needs the same hooks to run in each render.
  const isMobile = useIsMobileBreakpoint() || isOnPhone;
  // Read once on opening, so the currency fields don't come and go while the popup is open.
  const [isMultiCurrencyEnabled] = useState(() => User.isMultiCurrencyEnabled);
  // The initial state is built only when the popup is mounted. Later changes of the props don't
  // overwrite what the user has edited.
  const [state, setState] = useState<CustomColumnsPopupState>(() =>
    CustomColumnsStateService.initState(stored, initialFocusedColumnName, settings),
  );
  const { customColumns, customColumnsInitial, canCreateNewCustomColumn } = state;
  // The mode switch and the available expressions act on this column. It is undefined while all
  // sections are collapsed.
  const open = customColumns.find(({ isExpanded }) => isExpanded);
  // The number in the title and the saved columns both leave out the template.
  const written = customColumns.filter(({ isTemplate }) => !isTemplate);

  // Merges loaded data into the state and validates the columns again, since validation takes
  // `formatsMap` into account. `useCallback` keeps this function the same as long as the settings
  // are the same.
  const addLoaded = useCallback(
    (add: (state: CustomColumnsPopupState) => CustomColumnsPopupState) =>
      setState((before) => {
        // `before` is the latest state and not the one from when loading began, so a column that
        // was added in the meantime isn't lost.
        const after = add(before);
        const { adjustColumnsValidationState } = CustomColumnValidator;
        return {
          ...after,
          customColumns: adjustColumnsValidationState(
            after.customColumns,
            settings,
            after.formatsMap,
          ),
        };
      }),
    [settings],
  );
  // A failure is reported in the header and doesn't take the place of the list, which only gives
  // way to the spinner during loading.
  const { isLoading, tryAgain } = useFormatLists(state, isMultiCurrencyEnabled, addLoaded);
  const isChanged = CustomColumnsStateService.hasAnyChanges(customColumns, customColumnsInitial);
  // `askToClose` serves both the cancel button and the closing of the dialog itself, so unsaved
  // changes are treated the same way in both cases.
  const { apply, isApplying, reasons, askToClose } = useEditedPopup(popup, isChanged);

  const form = useRef<FormControlHandle>(null);
  const save = () => {
    if (!CustomColumnsStateService.canSave(customColumns)) {
      // The opened column and its errors must be on the page before the focus moves. `flushSync`
      // renders them right away, whereas a plain `setState` would render only after this handler,
      // too late for the `focus` call below.
      flushSync(() =>
        setState((before) =>
          CustomColumnsStateService.openFirstAccordionWithError({ ...before, displayErrors: true }),
        ),
      );
      // The ref can be null, for example while the spinner is shown instead of the list.
      form.current?.focus(true);
      return;
    }
    const { ADVANCED, BASIC } = CUSTOM_COLUMN_MODES;
    // Maps names to modes, such as CustomColumn0 to `BASIC`. The modes are passed separately
    // because the converted columns have no attribute for them.
    const modes = written.map(({ name, attributes }) => [
      name,
      attributes.isAdvancedMode ? ADVANCED : BASIC,
    ]);
    // An untouched template isn't in `written`, so applying then passes an empty list.
    const columns = written.map(
      CustomColumnsStateService.convertCustomColumnFromInternalToExternal,
    );
    void apply(() => onSave(columns, Object.fromEntries(modes)));
  };
  const create = () =>
    setState((before) => CustomColumnsStateService.handleCreateNewCustomColumn(before, settings));

  const [isHighlightActiveExpression, setIsHighlighted] = useState(false);
  // Delays both the highlight and its removal, so moving the pointer quickly across the
  // expressions doesn't change the field at once.
  const hover = useTimer();
  // The text area of the expanded column, filled in by its editor. It connects the available
  // expressions with a field that is rendered in another branch.
  const expression = useRef<HTMLTextAreaElement>(null);
  // Shared by the panel beside the editor and by the separate popup on mobile. The popup's element
  // is created on click and gets the values of that moment.
  const available = {
    fieldsProvider,
    expandedColumnName: open?.attributes.label,
    isAllowExpressionSelection: Boolean(open),
    isAdvancedCustomColumnMode: Boolean(open?.attributes.isAdvancedMode),
    onSelectExpression: useEvent((text: string) => {
      // Does nothing if there is no expression field to insert into.
      if (!text || !expression.current) return;
      // The click on an expression may have taken the focus away, so the field gets it back before
      // the text is inserted and the user can go on typing.
      expression.current.focus();
      insertText(expression.current, text);
    }),
    onToggleExpressionHover: useEvent((isHovered: boolean) =>
      hover.start(() => setIsHighlighted(isHovered), HOVER_DELAY),
    ),
  };
  // Used by the footer button and, on mobile, by the entry in the menu. Both are outside the
  // `inert` part of the popup, so they have to be disabled here while changes are being applied.
  const addAnother = {
    label: localize('actions.addAnother'),
    disabled: !canCreateNewCustomColumn || isApplying,
    onClick: create,
  };
  return (
    <PopupWrapper
      width={isMobile ? 'wide' : 'xxwide'}
      isMaxHeight
      labelledby={TITLE_ID}
      onClose={askToClose}
    >
      <PopupWrapper.Header
        titleId={TITLE_ID}
        title={localize('reports.manageCustomColumnsWithNumber', [`(${written.length})`])}
      >
        <InlineMessages>
          {reasons.length > 0 && <InlineMessages.Error>{reasons.join(' ')}</InlineMessages.Error>}
          {!canCreateNewCustomColumn && (
            <InlineMessages.StaticInfo>
              {localize('reports.maximumCustomColumnsLimitReached', [
                settings.maxCustomColumnsPerReport,
              ])}
            </InlineMessages.StaticInfo>
          )}
        </InlineMessages>
        {tryAgain && <LoadFailure text="reports.formatListsNotLoaded" onTryAgain={tryAgain} />}
      </PopupWrapper.Header>
      <PopupWrapper.Body>
        {isLoading ? (
          <Spinner />
        ) : (
          // Takes no input while the changes are being applied, since further changes would be lost.
          <div className="c-manage-custom-columns-popup" inert={isApplying}>
            <CustomColumnsList
              {...state}
              isAdvancedCustomColumnEnabled={isAdvancedCustomColumnEnabled}
              isMultiCurrencyEnabled={isMultiCurrencyEnabled}
              maxExpressionLength={settings.maxAdvancedCustomColumnExpressionLength}
              isHighlightActiveExpression={isHighlightActiveExpression}
              expressionRef={expression}
              formRef={form}
              onOpenCustomExpressions={
                isMobile
                  ? () =>
                      ViewPopupService.showPopup({
                        id: 'add-expression',
                        componentElement: <MobileAddExpressionPopup {...available} />,
                      })
                  : undefined
              }
              onToggleCustomColumnMode={(newMode) =>
                open &&
                setState((before) =>
                  CustomColumnsStateService.handleToggleCustomColumnMode(
                    { state: before, name: open.name, newMode },
                    settings,
                  ),
                )
              }
              onToggleExpandCollapse={(change) =>
                setState((before) =>
                  CustomColumnsStateService.handleExpandCollapseCustomColumn({
                    state: before,
                    ...change,
                  }),
                )
              }
              onUpdateCustomColumn={(name, attributes) =>
                setState((before) =>
                  CustomColumnsStateService.handleUpdateCustomColumn(
                    { state: before, name, attributes },
                    settings,
                  ),
                )
              }
              onDeleteCustomColumn={(name) =>
                setState((before) =>
                  CustomColumnsStateService.handleDeleteCustomColumn(before, name, settings),
                )
              }
            />
            {!isMobile && <AvailableExpressions {...available} />}
          </div>
        )}
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        {!isMobile && <StyledButton {...addAnother} buttonClasses="c-add-another-custom-column" />}
        <StyledButton label={localize('actions.cancel')} onClick={askToClose} />
        <StyledButton
          primary
          label={localize('core.apply')}
          aria-busy={isApplying}
          onClick={save}
        />
        {isMobile && (
          <ActionsPopover
            iconClasses="icon-more-actions"
            ariaLabel={localize('core.moreActions')}
            isCapitalizeItems={false}
          >
            <StyledButton {...addAnother} noPresetStyles />
          </ActionsPopover>
        )}
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
