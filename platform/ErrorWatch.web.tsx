/** A browser tells the page of every error. */
export { Fragment as ErrorWatch } from 'react'
