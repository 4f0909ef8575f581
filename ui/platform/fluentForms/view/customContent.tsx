import { type ComponentType, type ReactNode, Suspense } from 'react';
import { Spinner } from '../../components/display/Spinner';
import { listChildren } from '../../core/react/listChildren';
import { isSlot } from '../../core/react/slots';
import { createModelByType } from '../../forms/FormModel';
import type { FormNode, PageModelNode, WidgetNode } from '../../forms/pageModel';

interface CustomContentProps {
  /** The name of the form's widget (a titled section) or group of fields whose content is replaced. */
  name?: string;
  children?: ReactNode;
}

/** Shows its children in place of the default content of a widget, a titled section of a form. */
export const CustomWidget = ({ children }: CustomContentProps) =>
  children && <Suspense fallback={<Spinner />}>{children}</Suspense>;
CustomWidget.displayName = 'CustomWidget';

/** Shows its children in place of the default content of a group of fields. */
export const CustomSection = ({ children }: CustomContentProps) => children;
CustomSection.displayName = 'CustomSection';

const find = (children: ReactNode, slot: typeof CustomWidget, name?: string) =>
  listChildren(children).find((child) => isSlot(child, slot) && child.props.name === name);

export const findCustomWidget = ({
  children,
  widgetModel,
}: {
  children?: ReactNode;
  widgetModel: { name?: string };
}) => find(children, CustomWidget, widgetModel.name);

export const findCustomSection = ({
  children,
  sectionModel,
}: {
  children?: ReactNode;
  sectionModel: { name?: string };
}) => find(children, CustomSection as typeof CustomWidget, sectionModel.name);

/** The elements that replace the default content of a form's widget, or of its groups of fields. */
export function getCustomChildrenForWidget({
  widgetModel,
  children,
}: {
  widgetModel: PageModelNode;
  children?: ReactNode;
}) {
  const groups = widgetModel.type === 'widget' ? createModelByType(widgetModel) : undefined;
  const groupNodes = groups && 'getFieldGroups' in groups ? groups.getFieldGroups() : [];
  const found = [
    findCustomWidget({ children, widgetModel }),
    ...groupNodes.map((sectionModel) => findCustomSection({ children, sectionModel })),
  ].filter(Boolean);
  return found.length ? found : undefined;
}

type Params = Record<string, unknown>;

interface ContentConfig {
  widgetName?: string;
  sectionName?: string;
  Component: ComponentType<Params>;
  /** The names of the `params` that `Component` takes as props, or a function that creates its props. */
  componentParams?: readonly string[] | ((params: Params) => Params);
}

interface ContentOptions {
  configArray: readonly ContentConfig[];
  params?: Params | ((config: ContentConfig) => Params);
  /** If set, components only replace the content of widgets (titled sections) that this form contains. */
  fluentFormModel?: FormNode;
}

function renderContent(
  { Component, componentParams, ...config }: ContentConfig,
  params: ContentOptions['params'],
) {
  const all =
    (typeof params === 'function' ? params({ Component, componentParams, ...config }) : params) ??
    {};
  if (!componentParams) return <Component {...all} />;
  const own =
    typeof componentParams === 'function'
      ? componentParams(all)
      : Object.fromEntries(componentParams.map((name) => [name, all[name]]));
  return <Component {...own} />;
}

const hasWidget = (form: FormNode | undefined, name?: string) =>
  !form ||
  Boolean((form.children as readonly WidgetNode[])?.some((widget) => widget.name === name));

/** Creates elements that replace the content of a form's widgets (titled sections) with components. */
export const createCustomWidgets = ({ configArray, params, fluentFormModel }: ContentOptions) =>
  configArray
    .filter(({ widgetName }) => hasWidget(fluentFormModel, widgetName))
    .map((config) => (
      <CustomWidget key={config.widgetName} name={config.widgetName}>
        {renderContent(config, params)}
      </CustomWidget>
    ));

/** Creates elements that replace the content of a form's groups of fields with components. */
export const createCustomSections = ({
  configArray,
  params,
  fluentFormModel,
  isStrictMode = false,
}: ContentOptions & { isStrictMode?: boolean }) =>
  configArray
    .filter((config) => {
      if (!fluentFormModel || config.widgetName) {
        return hasWidget(fluentFormModel, config.widgetName);
      }
      if (!isStrictMode) return true;
      throw new Error(`[createCustomSections] ${JSON.stringify(config)} must specify a widgetName`);
    })
    .map((config) => (
      <CustomSection key={config.sectionName} name={config.sectionName}>
        {renderContent(config, params)}
      </CustomSection>
    ));
