/*
 * Turns a form's data into an anchor-link layout that holds the messages and then the visible
 * widgets. The form node is first reduced to the list of widgets to show. That one list is used
 * both to render the widgets and to scroll to them, so the two agree on what is on the page.
 * Changes made by the user leave through callbacks, and the new form comes back in
 * `fluentFormModel`. A page can take over the arrangement with `onRenderForm` and still reuse the
 * rendered parts.
 */
import { type ComponentProps, type ReactNode, type Ref, useMemo, useRef } from 'react';
import {
  AnchorLinksLayout,
  type AnchorLinksLayoutHandle,
} from '../../components/sections/AnchorLinksLayout';
import { createModelByType } from '../../forms/FormModel';
import type { FormMessage, FormNode, PageModelNode } from '../../forms/pageModel';
import { CustomSection, CustomWidget } from './customContent';
import { useFluentFormMessages } from './useFluentFormMessages';
import {
  type AnyWidgetNode,
  type RenderWidgetContainer,
  useFluentFormWidgets,
} from './useFluentFormWidgets';
import { type FluentFormHandle, useScrollToWidget } from './useScrollToWidget';
import type { WidgetHandlers } from './WidgetContent';

type LayoutProps = ComponentProps<typeof AnchorLinksLayout>;
/**
 * Props that a page may set on the layout. They reach it through the rest props of
 * `FluentFormView`, except `isAccordionView`, which is first combined with `isForceMobileView`.
 */
type OfLayout =
  | 'isMultiColumnLayout'
  | 'isShowExpandAllSections'
  | 'isAccordionView'
  | 'isExpandMenu'
  | 'isAllowedOwnScroll'
  | 'isConsiderStickyHeader'
  | 'isSingleSectionView'
  | 'isSingleSectionViewRounded'
  | 'isFormHidden'
  | 'isResizable'
  | 'isLightView'
  | 'boundComponents'
  | 'onExposeBoundComponents';

export interface FluentFormLook extends Pick<LayoutProps, OfLayout> {
  fluentFormModel: FormNode;
  /** `CustomWidget` and `CustomSection` elements, which replace the content of widgets and groups. */
  children?: ReactNode;
  isShowMessages?: boolean;
  /** Whether the form is an accordion on all screens, as on phones. */
  isForceMobileView?: boolean;
  onAction?: WidgetHandlers['onAction'];
  onFilterWidgets?: (widget: AnyWidgetNode) => unknown;
  /** Renders the form in place of its default look. `form` contains functions that render its parts. */
  onRenderForm?: (
    form: Record<'renderErrors' | 'renderWidgets' | 'renderDefault', () => ReactNode>,
  ) => ReactNode;
  onRenderField?: WidgetHandlers['onRenderField'];
  onRenderWidgetContent?: WidgetHandlers['onRenderWidgetContent'];
  onRenderWidgetContainer?: RenderWidgetContainer;
  anchorLinksLayoutRef?: Ref<FluentFormHandle>;
}

/** Callbacks that change the form. They stay the same functions at each rendering. */
export interface FluentFormChanges {
  onDismissMessage: (id?: FormMessage['id']) => void;
  onChangeFieldModel: WidgetHandlers['onChangeFieldModel'];
  /**
   * Also given to the layout as `onChangeIsAllWidgetExpanded`, so an implementation has to cope
   * with a missing `widgetName`.
   */
  onChangeIsWidgetExpanded: (isExpanded: boolean, widgetName?: string) => void;
  onChangeIsGroupExpanded: NonNullable<WidgetHandlers['onChangeIsGroupExpanded']>;
  onChangeWidgetSize: NonNullable<LayoutProps['onChangeSectionSize']>;
}

/** Renders a form: its messages, and a section for each widget. */
export function FluentFormView({
  fluentFormModel,
  children,
  isShowMessages = true,
  isForceMobileView,
  isAccordionView,
  onFilterWidgets,
  onRenderForm,
  anchorLinksLayoutRef,
  onDismissMessage,
  onChangeIsWidgetExpanded,
  onChangeWidgetSize,
  onAction,
  onRenderField,
  onRenderWidgetContent,
  onRenderWidgetContainer,
  onChangeFieldModel,
  onChangeIsGroupExpanded,
  ...ofLayout
}: FluentFormLook & FluentFormChanges) {
  const isErrorVisible = Boolean(fluentFormModel._display?.isErrorVisible);
  const messages = useFluentFormMessages({
    fluentFormModel,
    isShowMessages,
    isErrorVisible,
    onDismissMessage,
  });
  const visibleWidgets = useVisibleWidgets({ fluentFormModel, onFilterWidgets });
  const { widgetsRendered, getWidgetGroupRef } = useFluentFormWidgets({
    visibleWidgets,
    children,
    isErrorVisible,
    onAction,
    onRenderField,
    onRenderWidgetContent,
    onRenderWidgetContainer,
    onChangeFieldModel,
    onChangeIsGroupExpanded,
    onChangeIsWidgetExpanded,
  });
  // Stays null while a custom `onRenderForm` doesn't render the default layout, so scrolling can't
  // count on it.
  const layoutRef = useRef<AnchorLinksLayoutHandle>(null);
  useScrollToWidget({
    fluentFormModel,
    visibleWidgets,
    layoutRef,
    getWidgetGroupRef,
    handleRef: anchorLinksLayoutRef,
  });

  // `ofLayout` is spread first, so the props set here win over it.
  const renderDefaultForm = () => (
    <AnchorLinksLayout
      {...ofLayout}
      ref={layoutRef}
      isAccordionView={Boolean(isForceMobileView || isAccordionView)}
      controlledExpandCollapse="desktop_mode_only"
      onChangeIsAllWidgetExpanded={onChangeIsWidgetExpanded}
      isControlledSectionSize
      onChangeSectionSize={onChangeWidgetSize}
    >
      {messages}
      {widgetsRendered}
    </AnchorLinksLayout>
  );
  // The hooks above have all run by now, so a form may gain or lose `onRenderForm` between
  // renderings without changing their order.
  if (!onRenderForm) return renderDefaultForm();
  // The messages and widgets already exist at this point, and their functions merely hand them
  // out. `renderDefault` creates the layout when called, with both of them inside.
  return onRenderForm({
    renderErrors: () => messages,
    renderWidgets: () => widgetsRendered,
    renderDefault: renderDefaultForm,
  });
}
FluentFormView.displayName = 'FluentFormView';
FluentFormView.CustomWidget = CustomWidget;
FluentFormView.CustomSection = CustomSection;

/**
 * Direct children of the form of other types, such as a lone field or group, don't get past this
 * check and aren't rendered.
 */
const isWidget = (node: PageModelNode): node is AnyWidgetNode =>
  node.type === 'widget' || node.type === 'report_widget';

/** The visible widgets in order. The list stays the same until the form's widgets change. */
function useVisibleWidgets({
  fluentFormModel: { children },
  onFilterWidgets,
}: {
  fluentFormModel: FormNode;
  onFilterWidgets?: (widget: AnyWidgetNode) => unknown;
}) {
  // Depends on `children` and not on the whole form, so a change that keeps the same array, such
  // as one in `_display`, keeps the list. A page should pass a stable `onFilterWidgets`, since a
  // new function at each rendering also makes a new list.
  return useMemo(
    () =>
      (children ?? []).filter(isWidget).filter((widget) => {
        // The name is checked before visibility, so a nameless widget is logged even if it is
        // hidden. For a named one, the page's filter is asked only if the widget is visible by its
        // own data, and a truthy answer keeps it.
        if (widget.name) {
          return (
            createModelByType(widget).getIsVisible() &&
            (!onFilterWidgets || onFilterWidgets(widget))
          );
        }
        console.error(
          `[fluent form] Unable to render widget: widget name is required but it is missed.\n${widget.type}, ${widget._display?.label}`,
        );
        // Only this widget is left out; the rest of the form still renders.
        return false;
      }),
    [children, onFilterWidgets],
  );
}
