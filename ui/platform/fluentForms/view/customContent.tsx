import { type ComponentType, type ReactNode, Suspense } from 'react';
import { Spinner } from '../../components/display/Spinner';
import { listChildren } from '../../core/react/listChildren';
import { isSlot } from '../../core/react/slots';
import { createModelByType } from '../../forms/FormModel';
import type { FormNode, PageModelNode, WidgetNode } from '../../forms/pageModel';

interface CustomContentProps {
  /** Of the widget or group whose content it replaces. */
  name?: string;
  children?: ReactNode;
}

/** The host's own content of a widget. */
export const CustomWidget = ({ children }: CustomContentProps) =>
  children && <Suspense fallback={<Spinner />}>{children}</Suspense>;
CustomWidget.displayName = 'CustomWidget';

/** The host's own content of a group. */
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

/** What of the host's content concerns a widget: its own, and that of the groups in it. */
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
  /** What the component gets of the parameters: some of them, or what is made of them. */
  componentParams?: readonly string[] | ((params: Params) => Params);
}

interface ContentOptions {
  configArray: readonly ContentConfig[];
  params?: Params | ((config: ContentConfig) => Params);
  /** Without it, all are made. */
  fluentFormModel?: FormNode;
}

function drawContent(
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

/** Builds the host's content of widgets from a list. */
export const createCustomWidgets = ({ configArray, params, fluentFormModel }: ContentOptions) =>
  configArray
    .filter(({ widgetName }) => hasWidget(fluentFormModel, widgetName))
    .map((config) => (
      <CustomWidget key={config.widgetName} name={config.widgetName}>
        {drawContent(config, params)}
      </CustomWidget>
    ));

/** The same for groups. */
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
        {drawContent(config, params)}
      </CustomSection>
    ));
