export const texts = {
  core: {
    countUsers: '{count} users',
    usersCap: 'Users',
    textAndNMorePeople: '{text} and {N} more',
  },
};
