export const homeAddress = () => `${window.location.origin}/`
