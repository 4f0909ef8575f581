/*
 * Picks the widgets to draw from the direct children of a form: those that are named, visible and
 * accepted by the optional filter.
 */
import { useMemo } from 'react';
import { createModelByType } from '../../forms/FormModel';
import type { FormNode, PageModelNode } from '../../forms/pageModel';
import type { AnyWidgetNode } from './useFluentFormWidgets';

const isWidget = (node: PageModelNode): node is AnyWidgetNode =>
  node.type === 'widget' || node.type === 'report_widget';

/** The widgets to draw, in their order; the same list as long as the form holds the same ones. */
export function useVisibleWidgets({
  fluentFormModel: { children },
  onFilterWidgets,
}: {
  fluentFormModel: FormNode;
  onFilterWidgets?: (widget: AnyWidgetNode) => unknown;
}) {
  // `onFilterWidgets` has to stay the same function between renderings, or the list is a new one
  // each time and effects that depend on it run again.
  return useMemo(
    () =>
      (children ?? []).filter(isWidget).filter((widget) => {
        // Visibility is checked first, so the filter isn't called for hidden widgets.
        if (widget.name) {
          return (
            createModelByType(widget).getIsVisible() &&
            (!onFilterWidgets || onFilterWidgets(widget))
          );
        }
        console.error(
          `[fluent form] Unable to render widget: widget name is required but it is missed.\n${widget.type}, ${widget._display?.label}`,
        );
        return false;
      }),
    [children, onFilterWidgets],
  );
}
