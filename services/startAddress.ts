// On a phone the router asks for every link that opens the app.
export {}
