/*
 * Shows the landing page layout with three kinds of hero: two with different background tokens and
 * one without any. The same welcome text stands in each, so that its rendering can be compared
 * between the backgrounds.
 */
import { StyledButton } from '../buttons/StyledButton';
import { LandingPageLayout } from './LandingPageLayout';

const { Hero, Content } = LandingPageLayout;

const Welcome = () => (
  <>
    <h2 style={{ margin: '0 0 8px' }}>Learn at your own pace</h2>
    <p style={{ margin: '0 0 16px' }}>Courses for your job, each in less than an hour.</p>
    <StyledButton primary label="See all courses" />
  </>
);

/**
 * Being an element, this is itself a Content block among the layout's children, which must all be
 * Hero or Content.
 */
const courses = (
  <Content title="Recommended for you" itemsArea={<StyledButton label="Change my interests" />}>
    Lifting and carrying, First aid, Driving in winter
  </Content>
);

export const DarkHero = () => (
  <LandingPageLayout>
    <Hero backgroundColorToken="qnt_sys_color_info">
      <Welcome />
    </Hero>
    {courses}
    <Content title="Finished">You have finished 3 courses this year.</Content>
  </LandingPageLayout>
);

export const LightHero = () => (
  <LandingPageLayout>
    <Hero backgroundColorToken="qnt_sys_color_iconBg_info">
      <Welcome />
    </Hero>
    {courses}
  </LandingPageLayout>
);

export const PlainHero = () => (
  <LandingPageLayout>
    <Hero>
      <Welcome />
    </Hero>
  </LandingPageLayout>
);
