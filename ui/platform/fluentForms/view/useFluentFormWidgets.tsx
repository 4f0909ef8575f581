/*
 * Turns the visible widgets of a form into sections with a title, content and, for some, a control
 * in the header. For a widget, `onRenderWidgetContainer` can take over and ask for the content
 * alone or for the whole default section. While rendering, the content of a named widget gets a
 * ref that is looked up by that name. `getWidgetGroupRef` later goes through this ref to find a
 * group inside the widget.
 */
import { type ReactNode, useLayoutEffect } from 'react';
import { AnchorLinksLayoutSection } from '../../components/sections/AnchorLinksLayoutSection';
import { useEvent } from '../../core/react/hooks/commonHooks';
import type { ActionModel } from '../../forms/ActionModel';
import type { FieldModel } from '../../forms/FieldModel';
import { WidgetModel } from '../../forms/FormModel';
import type { ReportWidgetNode, WidgetNode } from '../../forms/pageModel';
import { ReportWidgetModel } from '../../forms/ReportWidgetModel';
import { getCustomChildrenForWidget } from './customContent';
import { FluentFormAction } from './FluentFormAction';
import { FluentFormField } from './FluentFormField';
import { useRefsByName } from './useRefsByName';
import type { InnerGroups } from './viewContract';
import { WidgetContent, type WidgetHandlers } from './WidgetContent';

export type AnyWidgetNode = WidgetNode | ReportWidgetNode;

export type RenderWidgetContainer = (widget: {
  name?: string;
  widgetModel: WidgetModel;
  renderWidgetContent: () => ReactNode;
  /** Renders the whole section as the client does by default. */
  renderDefault: () => ReactNode;
}) => ReactNode;

interface WidgetsOptions extends WidgetHandlers {
  visibleWidgets: readonly AnyWidgetNode[];
  /** Elements that replace the default content of widgets and groups. */
  children?: ReactNode;
  isErrorVisible: boolean;
  onRenderWidgetContainer?: RenderWidgetContainer;
  onChangeIsWidgetExpanded?: (isExpanded: boolean, widgetName?: string) => void;
}

/** Renders a form's widgets as `AnchorLinksLayoutSection` elements, which the form's layout requires. */
export function useFluentFormWidgets({
  visibleWidgets,
  children,
  isErrorVisible,
  onRenderWidgetContainer,
  onChangeIsWidgetExpanded,
  ...handlers
}: WidgetsOptions) {
  const { getRefByName, cleanupRefs } = useRefsByName<InnerGroups>();
  // Runs after the new list is on the page and drops the refs of widgets that have left it. A
  // widget that stays keeps its ref object.
  useLayoutEffect(() => {
    const names = new Set(visibleWidgets.map(({ name }) => name));
    cleanupRefs((name) => !names.has(name));
  }, [visibleWidgets, cleanupRefs]);
  // The control in the header gets this wrapped callback, while the content gets the handler as it
  // was passed in.
  const changeControl = useEvent(handlers.onChangeFieldModel);

  const keys = new Set<string>();
  const widgetsRendered = visibleWidgets.map((node, position) => {
    const { name = '' } = node;
    // Siblings need different keys, so a repeated name gets its position added: `a`, `b`, `a`
    // become `a`, `b` and `a #2`. Refs go by the name alone, so both widgets named `a` share one.
    const key = keys.has(name) ? `${name} #${position}` : name;
    keys.add(key);
    // The content needs its own key because `onRenderWidgetContainer` may return it without a
    // section, and it then stands directly in the list.
    const renderContent = () => (
      <WidgetContent
        key={key}
        {...handlers}
        widgetModel={node}
        contentRef={getRefByName(name)}
        customContent={getCustomChildrenForWidget({ widgetModel: node, children })}
      />
    );
    // Report widgets have no control and don't go through `onRenderWidgetContainer`. Returning
    // here also narrows `node` to the type that `WidgetModel` takes.
    if (node.type === 'report_widget') {
      return renderSection(key, new ReportWidgetModel(node), renderContent());
    }
    const widgetModel = new WidgetModel(node);
    // This is a function so that the default section and its control are built only if they are
    // asked for.
    const renderDefaultWidget = () =>
      renderSection(
        key,
        widgetModel,
        renderContent(),
        renderControl(widgetModel, handlers.onAction, changeControl),
      );
    if (!onRenderWidgetContainer) return renderDefaultWidget();
    return onRenderWidgetContainer({
      name,
      widgetModel,
      renderWidgetContent: renderContent,
      renderDefault: renderDefaultWidget,
    });
  });

  // Errors mark the section only while `isErrorVisible` is set, but warnings mark it regardless.
  function renderSection(
    key: string,
    widget: WidgetModel | ReportWidgetModel,
    content: ReactNode,
    control?: ReactNode,
  ) {
    return (
      <AnchorLinksLayoutSection
        key={key}
        name={widget.getName()}
        title={widget.getLabel() ?? ''}
        isTitleTextCapitalize={Boolean(widget.getIsCapitalizeLabel())}
        hasErrors={isErrorVisible && widget.hasErrorModelMessages()}
        hasWarnings={widget.hasWarningsModelMessages()}
        control={control}
        isExpanded={Boolean(widget.getIsExpanded())}
        size={widget.getSize()}
        onChangeIsExpanded={onChangeIsWidgetExpanded}
      >
        {content}
      </AnchorLinksLayoutSection>
    );
  }

  return {
    widgetsRendered,
    // Reads `current` at the time of the call, so the widget has to be mounted by then. Without a
    // widget name, or before mounting, the result is `undefined`.
    getWidgetGroupRef: ({ widgetName, groupName }: { widgetName?: string; groupName?: string }) =>
      getRefByName(widgetName)?.current?.getInnerGroupRef(groupName),
  };
}

/** The field or action that stands in the widget's header. */
function renderControl(
  widget: WidgetModel,
  onAction: WidgetHandlers['onAction'],
  onChangeFieldModel: WidgetHandlers['onChangeFieldModel'],
) {
  const name = widget.getControlFieldName();
  // The search covers any depth and takes the last match. Without a control name it finds nothing,
  // and the header stays without a control.
  const control = widget.getField<FieldModel | ActionModel>(name)?.toPlainObject();
  if (!control) return undefined;
  // A field's change is reported together with the name of the widget, which the field itself
  // doesn't know.
  return control.type === 'action' ? (
    <FluentFormAction model={control} onAction={onAction} />
  ) : (
    <FluentFormField
      model={control}
      onChange={({ newFieldModel, change }) =>
        onChangeFieldModel({ newFieldModel, change }, widget.getName())
      }
    />
  );
}
