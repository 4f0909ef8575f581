import { Config } from '@tovu/runtime';
import type { ReactNode } from 'react';
import { ClassicLink } from '../../components/links/ClassicLink';
import { createRouteHandler } from '../../components/links/LabelLink';
import { SimpleLink } from '../../components/links/SimpleLink';
import { classicHost } from '../../core/navigation/classicHost';
import { Device } from '../../core/shell/Device';
import type { FieldDisplay } from '../../forms/pageModel';

/** The field's label as a link, if it has one: to a classic page, or to a page of the client. */
export function renderLabelLink({
  label,
  classicLink,
  labelLinkNavigator,
  systemSettingLink,
}: FieldDisplay = {}): ReactNode {
  if (Config.isBlendedUX && classicLink) {
    return (
      <ClassicLink uri={getClassicAddress(classicLink)} linkClass="c-link" isTruncated>
        {label}
      </ClassicLink>
    );
  }
  const hasScreen = typeof systemSettingLink === 'string';
  if (typeof labelLinkNavigator !== 'function' && !hasScreen) return undefined;
  // The phone app has no settings pages, so the label isn't a link there.
  if (Device.hybrid && systemSettingLink) return label;
  const open = labelLinkNavigator ?? createRouteHandler(systemSettingLink);
  return (
    <SimpleLink href={`#${systemSettingLink ?? ''}`} isTruncated onClick={() => open?.()}>
      {label}
    </SimpleLink>
  );
}

function getClassicAddress(link: NonNullable<FieldDisplay['classicLink']>) {
  if (typeof link === 'function') return link();
  return classicHost.getUiControlLink(typeof link === 'string' ? { impl: link } : link);
}
