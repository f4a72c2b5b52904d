export const showNavigationBottomBar = () => {};
