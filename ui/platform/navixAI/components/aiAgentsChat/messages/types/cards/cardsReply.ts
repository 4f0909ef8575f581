export { AiAgentCardCarouselMessageDisplay as Display } from './AiAgentCardCarouselMessageDisplay';
export { enrichCardCarouselPayload as enrichPayload } from './carouselCards';
