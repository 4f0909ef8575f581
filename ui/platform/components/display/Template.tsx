import { Children, Fragment, isValidElement, type ReactNode } from 'react';

interface TemplateParameterProps {
  /** The placeholder that the children stand for. */
  name: string;
  children?: ReactNode;
}

export function TemplateParameter({ name, children }: TemplateParameterProps) {
  if (!name) throw new Error('Template parameter should have obligatory name parameter');
  return children;
}

interface TemplateProps {
  /** A text with places such as "{amount}". */
  template: string;
  /** `TemplateParameter` elements, one for each place. */
  children?: ReactNode;
}

/** A text with components in its places; a place without a parameter stays empty. */
export function Template({ template, children }: TemplateProps) {
  const parameters = new Map<string, ReactNode>();
  Children.forEach(children, (child) => {
    if (!isValidElement<TemplateParameterProps>(child) || child.type !== TemplateParameter) {
      throw new Error('Template should contain only TemplateParameter children');
    }
    parameters.set(child.props.name, child);
  });
  return template
    .split(/\{(\w+)\}/)
    .map((part, index) => (
      <Fragment key={index}>{index % 2 ? parameters.get(part) : part}</Fragment>
    ));
}
Template.Parameter = TemplateParameter;
