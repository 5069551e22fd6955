// The phone's engine doesn't know the plural categories of languages; without them plurals are wrong.
import 'intl-pluralrules'
