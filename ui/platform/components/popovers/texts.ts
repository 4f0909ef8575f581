export const texts = {
  core: {
    additionalInformation: 'Additional information',
    goToPage: 'Go to page',
    submenu: 'menu',
    tooltip: { additionalInformation: 'Additional information: {TITLE}' },
  },
  actions: { cancel: 'Cancel' },
};
